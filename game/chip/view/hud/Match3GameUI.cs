using Match3;
using Popup;

namespace Velvet.ChipCore;

/// <summary>What stands around the chip board: moves and goals above it, boosters below it.</summary>
public sealed partial class Match3GameUI : Component
{
    private const float SlideTime = 0.35f;

    private UIEdgeSnapPosition progressInfoViewSnap = null!;
    private UIEdgeSnapPosition boosterPanelViewSnap = null!;

    static Match3GameUI() => World.OnReset(static () => Instance = null!);

    public static Match3GameUI Instance { get; private set; } = null!;

    /// <summary>Slides in and out with the moves and the goals in it.</summary>
    public required LevelCounts Counts { get; init; }
    public required BoosterTray Tray { get; init; }
    public required GameProgressInfoView progressInfoView { get; init; }
    public required BoosterPanelView boosterPanelView { get; init; }
    public required CurrencyUIView currencyUI { get; init; }
    public required PushButton Skip { get; init; }

    /// <summary>The moves that are shown.</summary>
    public int currentMoveCount { get; private set; }

    /// <summary>A new level: its moves, its goals and its number.</summary>
    public void Reset(MapData level)
    {
        // What was bought for the last one no longer arrives.
        StopAllRoutines();
        movesInFlight = 0;
        SetMoveCount(level.moveCount);
        progressInfoView.Reset(level);
    }

    public void SetMoveCount(int count)
    {
        currentMoveCount = Math.Max(0, count - movesInFlight);
        progressInfoView.UpdateTextMoveCount(currentMoveCount);
    }

    /// <summary>Where a piece of a goal flies to.</summary>
    public Vector3 GetCollectObjectGameCameraPosition(CollectBlockType type) =>
        progressInfoViewSnap.InPlace(progressInfoView.GetCollectObjectPosition(type)).WithZ(0);

    public Vector3 GetBonusCoinGameCameraPosition() => GameProgressInfoView.GetGameCameraPosition(progressInfoView.bonusCoinImage.Rect);

    public void Show(bool animation) => Slide(true, animation);
    public void Hide(bool animation) => Slide(false, animation);

    public void OnFestivalStart()
    {
        progressInfoView.OnFestivalStart();
        Skip.Item.Active = true;
    }

    public void OnFestivalEnd()
    {
        Skip.Item.Get<Ui.Jump>()!.Leave(() => Skip.Item.Active = false);
        Hide(true);
    }

    protected override void OnCreate()
    {
        Instance = this;
        // The tray goes so far down that its badges are gone from above a banner's place, too.
        (progressInfoViewSnap, boosterPanelViewSnap) = (new(Counts.Rect, new(-1.2f, 0)), new(Tray.Rect, new(0, -1.9f)));
        Tray.Shop.Clicked.Add(static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open());
        Skip.Clicked.Add(static () => GameMain.main.SkipFestival());
        Skip.Item.Active = false;
    }

    private void Slide(bool isShown, bool animation)
    {
        foreach (var place in new[] { progressInfoViewSnap, boosterPanelViewSnap })
        {
            place.SetPositionVisibility(animation ? !isShown : isShown);
            if (!animation) continue;
            if (isShown) place.Show(SlideTime, doKill: true);
            else place.Hide(SlideTime, doKill: true);
        }
    }
}
