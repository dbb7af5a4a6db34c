// Lightning around the locked games, and the lock that the jokers open.
const P = require("paint");

exports["flashwin/lightning"] = P.stageFront(() => {
    P.kit("26a1", 284, 14, 116, { shadow: 5, turn: 10 });
    P.kit("26a1", 30, 28, 44, { shadow: 4, turn: -16 });
    P.kit("1f512", 38, 344, 76, { shadow: 5, turn: -10 });
    P.sparkles([[92, 30, 13], [202, 22, 11], [22, 202, 13], [288, 198, 12], [274, 338, 14], [154, 444, 11]]);
});
