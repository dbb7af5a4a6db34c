// The bag that falls, and the lit ground that it falls on.
const P = require("paint");

exports["dropslot/bag"] = P.picture(300, 300, () => P.kit("1f4b0", 150, 150, 284, { shadow: 5 }));
exports["dropslot/ground"] = P.picture(500, 90, () => {
    P.glow(250, 45, 250, 45, "#FFC24A", 0.9);
    P.glow(250, 48, 150, 22, "#7A2A00", 0.8);
});
