const P = require("paint");

// Before the pictures of a theme are there.
exports["offerchain/night"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 720, ["#0A0636", "#1B1070", "#35168F"]));
    P.glow(420, 330, 560, 280, "#D63FC4", 0.4);
    P.glow(900, 520, 620, 300, "#1F9AE8", 0.4);
    P.stars(260, 6, 720);
});
