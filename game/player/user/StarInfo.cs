using JxCore;

namespace Velvet.Players;

/// <summary>The stars of a player, which pay for decoration.</summary>
public sealed partial class StarInfo(UserModel user)
{
    private int balance;
    private int giftIndex;
    private int reduceCount;

    /// <summary>How many of all the stars that were ever won had come here when they were counted last.</summary>
    private int starsOfWins;

    public int Star => balance;

    public int Base
    {
        get => balance;
        set => Change(ref balance, Math.Max(value, 0));
    }

    public int GiftIndex
    {
        get => giftIndex;
        set => Change(ref giftIndex, value);
    }

    public int ReduceCount
    {
        get => reduceCount;
        set => Change(ref reduceCount, value);
    }

    /// <summary>All stars ever spent.</summary>
    public int StarSpent { get; private set; }

    public void AddStar(int num, TrackGotSource source)
    {
        Base += num;
        user.MarkChanged();
    }

    /// <summary>Brings what is missing of all the stars that were ever won: older games have counted them, and of a lost house the levels tell.</summary>
    internal void TakeWins(int won)
    {
        AddStar(Math.Max(won - starsOfWins, 0), TrackGotSource.LevelReward);
        starsOfWins = Math.Max(won, starsOfWins);
    }

    /// <summary>The caller has seen to it that there are enough.</summary>
    public void ReduceStar(int num, UseStarSourceType source)
    {
        reduceCount += num;
        StarSpent += num;
        Base -= num;
        user.MarkChanged();
        UserModel.Sound(PlayerMoment.StarSpent);
    }

    public void Reset()
    {
        StarSpent = starsOfWins = 0;
        (Base, GiftIndex, ReduceCount) = (0, 0, 0);
    }

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["base"] = Base;
        json["starSpent"] = StarSpent;
        json["giftIndex"] = GiftIndex;
        json["reduceCount"] = ReduceCount;
        json["starsOfWins"] = starsOfWins;
        return json;
    }

    public void DeserializeFromJson(JxJSONObject json)
    {
        Base = json.GetInt("base");
        StarSpent = Math.Max(json.GetInt("starSpent"), StarSpent);
        GiftIndex = json.GetInt("giftIndex", GiftIndex);
        ReduceCount = json.GetInt("reduceCount", ReduceCount);
        starsOfWins = json.GetInt("starsOfWins", starsOfWins);
    }

    private void Change(ref int number, int value)
    {
        number = value;
        if (user.CurrUser) ModelBinder.OnPropChanged(nameof(ModelPropKey.UserStar));
    }
}

/// <summary>What stars are spent on.</summary>
public enum UseStarSourceType
{
    Cheat = -1,
    Task,
    Dailybonus,
    Spin,
    AddFiveMoves,
    PropBuy,
}
