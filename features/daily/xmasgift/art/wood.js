const P = require("paint");
const { snowyFir, winter } = require("../../xmaslottery/art/parts.js");

exports["xmasgift/wood"] = P.backdrop(() => {
    winter(360, 340);
    for (const [cx, bottom, h] of [[-90, 660, 420], [60, 700, 330], [1290, 690, 460], [1430, 660, 380]]) snowyFir(cx, bottom, h);
    P.rect(P.LEFT, 0, P.RIGHT - P.LEFT, 720, P.across(520, 760, [P.alpha("#06281F", 0), P.alpha("#06281F", 0.45)]));
}, { wide: true });

// The open parcel: what rises from it stands behind its front.
exports["xmasgift/parcel"] = P.picture(340, 270, () => {
    P.shade(170, 250, 170, 18, 0.8);
    P.box(30, 60, 280, 190, 12, P.down(60, 250, ["#E8283E", "#A80E28", "#6A0418"]));
    P.rect(148, 60, 44, 190, P.across(148, 192, P.GOLD_ROD));
    P.box(14, 40, 312, 44, 10, P.down(40, 84, ["#FF5A6A", "#C8182E"]));
    P.rect(144, 40, 52, 44, P.across(144, 196, P.GOLD_ROD));
    P.sparkles([[60, 30, 12], [280, 24, 14], [170, 14, 10]]);
    P.kit("1f380", 170, 120, 110, { shadow: 3 });
});
