// What earns more of a season's currency: the currency, charged.
const P = require("paint");
const table = require("./dravo.json");

for (const season of ["default", "xmas2022", "halloween", "carnival", "egypt"])
    exports["rewards/daily-bonus-calendar-booster-" + season] = P.picture(128, 128, () => {
        P.glow(64, 64, 62, 62, "#FFE27A", 0.7);
        P.kit(table["rewards/dbcurrency-" + season], 54, 56, 98);
        P.kit("26a1", 92, 86, 78, { turn: 8, shadow: 4 });
    });
