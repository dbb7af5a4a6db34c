// The crests that clubs can choose: a golden rim around a colour, and an animal or a thing.
const P = require("paint");

const CLOTH = {
    sea: ["#2FD0C0", "#0E86A0", "#083C6E"],
    rose: ["#FF8AA8", "#D3134F", "#7A0636"],
    violet: ["#A98CFF", "#5A34D0", "#26107A"],
    sun: ["#FFD27A", "#E8820E", "#8A3A04"],
    forest: ["#7FE08A", "#1F9A50", "#0A4A34"],
    sky: ["#8FD0FF", "#2F74E0", "#12308A"],
    night: ["#8A86B8", "#46407C", "#1C1848"],
};

const LOGOS = {
    lion: ["1f981", "rose"], owl: ["1f989", "sea"], dragon: ["1f409", "violet"], anchor: ["2693", "sky"],
    clover: ["1f340", "sun"], fox: ["1f98a", "forest"], wolf: ["1f43a", "night"], bear: ["1f43b", "sky"],
    tiger: ["1f42f", "sea"], eagle: ["1f985", "sun"], unicorn: ["1f984", "violet"], dolphin: ["1f42c", "sea"],
    octopus: ["1f419", "sky"], crown: ["1f451", "rose"], rocket: ["1f680", "night"], star: ["1f31f", "violet"],
    bolt: ["26a1", "night"], fire: ["1f525", "sky"], rose: ["1f339", "forest"], swords: ["2694-fe0f", "rose"],
    skull: ["1f480", "night"], cactus: ["1f335", "sun"], mountain: ["1f3d4-fe0f", "sea"], moon: ["1f319", "violet"],
};

function shield(margin, dy, w = 196, h = 220) {
    const l = margin, r = w - margin, t = h * 0.13 + margin * 0.9, b = h * 0.95 - margin * 1.25;
    P.outline([
        [w / 2, t - h * 0.03 + dy],
        [w * 0.62, t + h * 0.05 + dy, w * 0.8, t + h * 0.055 + dy, r - w * 0.03, t + h * 0.012 + dy],
        [r + w * 0.015, t + h * 0.3 + dy, r, t + h * 0.52 + dy, w / 2, b + dy],
        [l, t + h * 0.52 + dy, l - w * 0.015, t + h * 0.3 + dy, l + w * 0.03, t + h * 0.012 + dy],
        [w * 0.2, t + h * 0.055 + dy, w * 0.38, t + h * 0.05 + dy, w / 2, t - h * 0.03 + dy],
    ]);
}

const crest = (code, colors) => P.picture(196, 220, () => {
    for (let i = 0; i < 7; i++) { shield(4 - i * 1.2, 9); P.fill("#17050018"); }
    shield(6, 6); P.fill("#8A4304");
    shield(6, 0); P.fill(P.down(22, 209, P.GOLD));
    shield(17, 0); P.fill("#7A3A00");
    shield(20, 0); P.fill(P.down(26, 209, colors));
    P.inside(() => {
        P.rays(98, 110, 200, 12, "#FFE1BE", 0.3);
        P.outline([[0, 0], [196, 0], [196, 66], [98, 101, 0, 66]], "#29FFFFFF");
    });
    if (code) P.kit(code, 98, 106, 112, { shadow: 5 });
});

for (const [name, [code, cloth]] of Object.entries(LOGOS)) exports[`clubs/clublogos/${name}`] = crest(code, CLOTH[cloth]);
