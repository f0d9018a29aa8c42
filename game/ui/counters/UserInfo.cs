namespace Velvet.Ui;

/// <summary>The top bar of the home map: lives, gold and stars. What it shows is asked for by the panel on top.</summary>
public sealed class UserInfo : Component, UICacheInfo
{
    private const int Hour = 3600;
    private const int Day = 86400;

    private readonly List<UserInfoParams> paramses = [];
    private UserInfoParams? baseParams;
    private EnergyPropertyBaseView? currEnergyPropertyView;
    private bool currShowHeart;

    public required EnergyPropertyBaseView _defaultEnergyPropertyView { get; init; }
    public required GoldPropertyView goldPropertyView { get; init; }
    public required StarPropertyView starPropertyView { get; init; }

    /// <summary>None while no scene has the bar.</summary>
    public static UserInfo? Current => UIManager_N.IsInstantiated ? UIManager_N.Instance?.GetCacheSceneObject<UserInfo>() : null;

    public UIHolderType HolderType => UIHolderType.Info;
    public bool GlobalCache => true;
    public SceneObject CacheSceneObject => Owner;

    /// <summary>The counter that new lives fly to.</summary>
    public EnergyPropertyBaseView energyPropertyView => currEnergyPropertyView ?? _defaultEnergyPropertyView;

    /// <summary>What is wanted now; none shows nothing.</summary>
    private UserInfoParams? Wanted => paramses is [.., var top] ? top : baseParams;

    /// <summary>What is shown while no panel asks for anything.</summary>
    public void SetBase(UserInfoParams? value)
    {
        if (value == baseParams) return;
        baseParams = value;
        Refresh();
    }

    /// <summary>Panels ask when they open, and take that back when they close.</summary>
    public void Show(UserInfoParams value)
    {
        Remove(value);
        paramses.Add(value);
        Refresh();
    }

    public void Hide(UserInfoParams value)
    {
        if (Remove(value)) Refresh();
    }

    public void Reset()
    {
        baseParams = null;
        paramses.Clear();
        Refresh();
    }

    /// <summary>Lets the counter of an event stand in for the own one; none ends that.</summary>
    public void SetCurrEnergyPropertyView(EnergyPropertyBaseView? view) => currEnergyPropertyView = view;

    /// <summary>The time that is left of unlimited lives.</summary>
    public static string FormatUnlimitedTime(int seconds) => seconds switch
    {
        > Day => Texts.Of("timeDisplay.days", RoundedUp(seconds, Day)),
        > Hour => Texts.Of("timeDisplay.hours", RoundedUp(seconds, Hour)),
        _ => $"{seconds / 60:D2}:{seconds % 60:D2}",
    };

    protected override void OnCreate() => UIManager_N.Instance?.AddCacheSceneObject<UserInfo>(this);

    private static int RoundedUp(int seconds, int unit) => (seconds + unit - 1) / unit;

    /// <summary>Two panels may ask for the same: each takes back its own request.</summary>
    private bool Remove(UserInfoParams value)
    {
        var at = paramses.FindIndex(known => ReferenceEquals(known, value));
        if (at >= 0) paramses.RemoveAt(at);
        return at >= 0;
    }

    private void Refresh()
    {
        var (before, wanted) = (currShowHeart, Wanted);
        currShowHeart = wanted is { showHeart: true };
        energyPropertyView.OnPramasChanged(wanted is { showHeartPlus: true }, currShowHeart, before);
    }
}
