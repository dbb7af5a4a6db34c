// Hearts around the game that was held, and the plain one on the button.
const P = require("paint");

exports["favorites/hearts"] = P.stageFront(() => {
    P.kit("2764-fe0f", 40, 70, 40, { shadow: 4, turn: -16 });
    P.kit("2764-fe0f", 80, 34, 28, { shadow: 3, turn: 10 });
    P.kit("2764-fe0f", 278, 262, 32, { shadow: 4, turn: 14 });
    P.sparkles([[32, 138, 14], [276, 164, 14], [36, 276, 11], [184, 42, 12], [272, 338, 12], [48, 384, 11]]);
});
exports["favorites/plain heart"] = P.picture(40, 40, () => {
    const heart = (down, style) => P.svg(
        `M20 ${36 + down} C9 ${28 + down} 2 ${20 + down} 2 ${12 + down} C2 ${1 + down} 16 ${down} 20 ${9 + down} C24 ${down} 38 ${
            1 + down} 38 ${12 + down} C38 ${20 + down} 31 ${28 + down} 20 ${36 + down} Z`,
        style);
    heart(2, "#7326001A");
    heart(0, "white");
});
