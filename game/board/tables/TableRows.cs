namespace Velvet.BoardCore;

/// <summary>A stage that needs stars before it opens.</summary>
public sealed record GateWay(int index, int stage, int needstar, int theme);

public sealed record GoldBoxStage(int index, int stage, int gold);

public sealed record DailyReward(int index, int type, int reward1, int reward2);

/// <summary>A price is a text, as it is shown.</summary>
public sealed record ShopList(int index, int saletype, string price, int gold, int salegold);

/// <summary>What a vehicle adds to the rewards of a won stage.</summary>
public sealed record FoodTruckinfo(int index, int grade, int openlevel, int moveplus, int scoreplus, int goldplus, int bonusplus);

public sealed record MissionGold(int index, int theme, int rewardgold, int[] item);

public sealed record BuyPrice(int index, string type, int typeindex, int buyprice);

public sealed record GPGSAchivement(int index, int point, AchievementType type, int value);

/// <summary>What a voucher is worth.</summary>
public sealed record CpInfo(string num, int value);

/// <summary>One of the free rewards that follow each other; the next one takes some seconds to come.</summary>
public sealed record FreeReward(int index, int cooltime, int type, int kind, int reward);

public sealed record Packageitem(int index, int itemcnt, int glodcnt, string price);

public sealed record FreeBox(int index, int type, string kind, int reward, int rate1, int rate2);

/// <summary>A present for an advert. Its index in the draw is the sum of all chances up to its own.</summary>
public sealed record ADPresentData(int index, ItemType item_type, string decs, int prob, int prob_index);

/// <summary>A text in the languages of the table, and its whole line.</summary>
public sealed record LocalizingT(
    int index,
    string kor,
    string eng,
    string ja,
    string zh_TW,
    string zh_CN,
    string de,
    string fr,
    string ru,
    string hi,
    string pl,
    string ar,
    string text);
