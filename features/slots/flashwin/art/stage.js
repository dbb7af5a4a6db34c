// Lightning over the locked game, and the lock that the jokers open.
const P = require("paint");

exports["flashwin/lightning"] = P.stageFront(() => {
    P.bolt(26, 20, 96, 116, 5, "#FFE27A", 2.4);
    P.bolt(284, 40, 214, 130, 9, "#FFE27A", 2.4);
    P.bolt(30, 300, 84, 238, 13, "#FFE27A", 2);
    P.kit("26a1", 246, 84, 92, { shadow: 5, turn: 12 });
    P.kit("1f512", 52, 330, 78, { shadow: 5, turn: -8 });
    P.sparkles([[40, 96, 14], [276, 214, 13], [230, 300, 10]]);
});
