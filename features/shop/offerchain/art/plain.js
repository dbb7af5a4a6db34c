// A theme as others draw it: a header that lies behind the head alone, and cards in proportions of their own. All else
// is that of the first theme.
const P = require("paint");

const at = file => `offerchain/remote/plain/${file}`;

exports[at("header")] = P.picture(1280, 120, () => {
    P.rect(0, 0, 1280, 120, P.down(0, 120, ["#C2184A", "#7A1030"]));
    P.rect(0, 112, 1280, 8, P.gold(112, 120));
});
for (const [number, face] of [[1, ["#F2A01E", "#9A3A0A"]], [2, ["#2FB46A", "#0E4A3A"]]])
    for (const size of ["small", "big"])
        exports[at(`card_${size}_c${number}`)] = P.picture(200, 260, () => {
            P.box(0, 0, 200, 260, 24, P.gold(0, 260));
            P.box(6, 6, 188, 248, 18, P.down(6, 254, face));
        });
