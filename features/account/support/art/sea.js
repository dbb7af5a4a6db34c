const P = require("paint");

exports["support/backdrop"] = P.backdrop(() => {
    P.rect(0, 0, 1280, 720, P.down(0, 300, ["#1E48B8", "#4AA8F0", "#D8F4FF"]));
    P.glow(230, 230, 330, 220, "#FFFFFF", 0.6);
    for (const [x, y, size] of [[390, 150, 120], [70, 180, 100], [900, 70, 130]]) P.kit("2601-fe0f", x, y, size, { opacity: 0.8 });
    ["#5CD0F0", "#2FA8E4", "#1C82D0", "#1660B4", "#124494"].forEach((color, i) => P.ridge(280 + i * 85, 8 + i * 3, i + 1, color));
    P.sparkles([[70, 310, 12], [390, 300, 14], [330, 340, 9]]);
    P.headShade("#0E2470", 0.7);
});

exports["support/quiet stage"] = P.picture(308, 464, () => {
    P.rect(0, 0, 308, 464, P.rad(154, 200, 330, ["#7C9AD8", "#3C529C", "#1A2258"]));
    P.beam(154, -40, 60, 154, 350, 250, "#DCE8FF", 0.3);
    P.rect(0, 300, 308, 164, P.down(300, 464, ["#001A2258", "#E61A2258"]));
    P.plinth(154, 340, 126, 26, 34, ["#C4D4FF", "#5A74C0", "#26326E"]);
    P.corners(16);
});

exports["support/empty star"] = P.picture(80, 80, () => {
    P.kit("2b50", 40, 40, 80);
    P.kit("2b50", 40, 41, 62, { tint: "#6E3A10" });
});
