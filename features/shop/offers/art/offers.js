const P = require("paint");

exports["nativeoffers/ribbon"] = P.picture(664, 160, () => {
    P.shade(640, 510, 330, 60, 0.7);
    P.ribbon(640, 468, 524, 92, ["#E8304A", "#B40F36", "#6E0626"], 14);
}, { left: 308, top: 404 });
exports["nativeoffers/pile"] = P.picture(200, 200, () => {
    P.shade(100, 172, 84, 16, 0.6);
    P.stacks([[62, 146, 7, 1], [138, 146, 9, 2], [100, 176, 5, 0]], 40);
});
exports["nativeoffers/burst"] = P.picture(132, 138, () => {
    P.star(66, 71, 62, 0.8, 14, P.alpha("#14003C", 0.5));
    P.star(66, 66, 62, 0.8, 14, P.down(4, 128, ["#FF6A4A", "#E8202F", "#A80A24"]));
    P.stroke("#FFE9C0", 2.5);
});
exports["nativeoffers/hotdeal"] = P.picture(200, 200, () => {
    P.star(100, 104, 92, 0.82, 14, P.down(10, 196, ["#FFE27A", "#FF9A2A", "#D6301E"]));
    P.stroke("#FFF3D0", 4);
    P.kit("1f525", 100, 96, 126, { shadow: 4 });
});

// Packs of stickers: foil in the colour of their stars.
const FOILS = {
    green: ["#D6FFD0", "#3FC46A", "#0E6A3A"],
    yellow: ["#FFF9C9", "#FFC43A", "#B86A04"],
    pink: ["#FFE0F0", "#FF6AB0", "#A81A6A"],
    blue: ["#D9F4FF", "#3FA4F5", "#144AA8"],
    purple: ["#F0DCFF", "#A95CF5", "#4E14A0"],
    galaxy: ["#B8FBFF", "#6A3FE0", "#14083C"],
};
for (const [name, foil] of Object.entries(FOILS))
    exports[`nativeoffers/pack ${name}`] = P.picture(300, 340, () => P.at(150, 170, 1, -5, () => {
        P.shade(0, 140, 130, 26, 0.8);
        const edge = [];
        for (const i of P.range(13)) edge.push([-108 + i * 18, i % 2 ? -146 : -138]);
        for (const i of P.range(13)) edge.push([108 - i * 18, i % 2 ? 146 : 138]);
        P.poly(edge, P.lin(-108, -140, 108, 140, [foil[0], foil[1], foil[2], foil[1]]));
        P.inside(() => {
            P.rays(0, 0, 190, 14, foil[0], 0.7);
            if (name === "galaxy") for (const i of P.range(60)) P.disc(P.rnd(-104, 104), P.rnd(-140, 140), P.rnd(0.8, 2.6), "#FFFFFF");
            for (const y of [-122, 112]) P.rect(-110, y, 220, 10, P.alpha(foil[2], 0.35));
            P.poly([-108, -150, -60, -150, -108, 40], P.alpha("#FFFFFF", 0.25));
        });
        P.disc(0, 0, 74, P.alpha(foil[2], 0.55));
        P.disc(0, -3, 72, P.down(-75, 69, [foil[0], foil[1]]));
        P.kit(name === "galaxy" ? "1f680" : "1f31f", 0, -4, 112, { shadow: 4 });
    }));
