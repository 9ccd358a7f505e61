// Plays the package of a mini game, which loads its parts later.

const A_MOMENT = 300;

globalThis.miniGameHost = {
  loadTheme: (loaded) => void setTimeout(loaded, A_MOMENT),
  loadSubPackage: (loaded) => void setTimeout(loaded, A_MOMENT),
  share(text) {
    console.log('shared', text);
    void fetch('service/shared');
  },
  contact: () => console.log('asked to talk'),
};

export {};
