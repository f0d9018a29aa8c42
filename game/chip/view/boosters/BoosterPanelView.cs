using Velvet.ChipCore;

namespace Match3;

/// <summary>The boosters of the tray.</summary>
public sealed class BoosterPanelView : Component, IEscape
{
    private readonly List<Booster> boosterUI = [];

    public required BoosterTray Tray { get; init; }

    /// <summary>The next touch on the board is for a booster.</summary>
    public bool IsAiming => boosterUI.Exists(static booster => booster.onSelect);

    /// <summary>None for a booster that lies on no tray.</summary>
    public SceneObject? GetBoosterButtonWithType(BoosterType type) => boosterUI.OfType<StockedBooster>().FirstOrDefault(booster => booster.Type == type)?.Button;

    public void UpdateTextBoosterCount() => boosterUI.ForEach(static booster => booster.UpdateTextBoosterCount());

    /// <summary>Only one booster waits for its cell at a time.</summary>
    public void CancelOthers(Component chosen)
    {
        foreach (var booster in boosterUI)
            if (booster != chosen) booster.CancelBooster();
    }

    /// <summary>The back key puts back what is being aimed.</summary>
    public bool CanEscape()
    {
        var wasAiming = IsAiming;
        CancelOthers(this);
        return wasAiming;
    }

    protected override void OnCreate()
    {
        boosterUI.Add(new BoosterMagicHammer(BoosterType.Hammer, Tray.Cards[0]));
        boosterUI.Add(new BoosterCandyPack(BoosterType.Bomb, Tray.Cards[1]));
        boosterUI.Add(new BoosterHBomb(BoosterType.Lighting, Tray.Cards[2]));
        boosterUI.Add(new BoosterShuffle(Tray.Cards[BoosterInfo.Shuffle]));
        foreach (var booster in boosterUI) Owner.Add(booster);
        UpdateTextBoosterCount();
        EventDispatcher<GlobalEventId>.Instance.RegisterEvent(GlobalEventId.HammerChange, OnBoosterCame);
    }

    protected override void OnDestroyed() => EventDispatcher<GlobalEventId>.Instance.RemoveEvent(GlobalEventId.HammerChange, OnBoosterCame);

    private void OnBoosterCame(object? count) => UpdateTextBoosterCount();
}
