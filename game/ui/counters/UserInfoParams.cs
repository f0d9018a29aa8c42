namespace Velvet.Ui;

/// <summary>What of the top bar a screen asks for.</summary>
public sealed record UserInfoParams(bool showHeart, bool showHeartPlus, bool showGold, bool showGoldPlus, bool showStar)
{
    public UserInfoParams(bool setAll) : this(setAll, setAll) { }

    public UserInfoParams(bool setAllView, bool setAllViewPlus) : this(setAllView, setAllViewPlus, setAllView, setAllViewPlus, setAllView) { }

    public bool IsActive => showHeart || showGold || showStar;
}
