using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The fairy, whose way the player clears. She is glad of every step and worries about the last moves.</summary>
public sealed class ElementFairy : Element
{
    private const int WorriedCount = 5;
    private const int RoundCountPlayIdle = 4;
    private const float PercentigePlayIdel = 0.4f;
    private const float TimeBetweenJoys = 0.2f;

    [Fresh] private int remainingRoundCountPlayIdle = RoundCountPlayIdle;
    [Fresh] private float lastShowAniTimeRoadCleaned = -1;

    /// <summary>She and what waits for her fade at the edges of the board.</summary>
    [Fresh] private List<ItemView>? fading;

    public void OnRoundEnded()
    {
        if (--remainingRoundCountPlayIdle > 0 || RandomSource.Range(0f, 1f) >= PercentigePlayIdel) return;
        remainingRoundCountPlayIdle = RoundCountPlayIdle;
        PlayOnce("idle");
    }

    public void OnRoadCleaned()
    {
        if (Clock.UnscaledNow - lastShowAniTimeRoadCleaned < TimeBetweenJoys) return;
        lastShowAniTimeRoadCleaned = Clock.UnscaledNow;
        PlayOnce("happy");
    }

    public override void ShowStillAnim() => PlayLoop(LevelController.current is { level.moves: <= WorriedCount } ? "worried" : "still");

    protected override void OnAnimCompleteDelegate(TrackEntry entry)
    {
        if (entry.Animation.Name is "happy" or "idle") ShowStillAnim();
    }

    protected override void OnFrame()
    {
        if (LevelController.current is not { gridBorder: { } border, currGridView: { } grid } controller || model == null) return;
        fading ??= [this, .. grid.items.Values.Where(static view => view is Element { element.type: ElementType.Lollipop or ElementType.FairyDestination })];
        foreach (var view in fading)
        {
            if (view != null) view.Owner.SetAlpha(border.Visibility(view.Transform.Position, 0.5f * controller.boardScale, 0.1f * controller.boardScale));
        }
    }
}
