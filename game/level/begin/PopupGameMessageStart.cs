using System.Collections;
using Popup;
using Velvet.Sessions;

namespace Velvet.Levels;

/// <summary>Drops in at the start of a level, tells its goals and lifts away; then play begins.</summary>
public sealed partial class PopupGameMessageStart : PassingPopup
{
    private const float DropTime = 0.35f;
    private const float IdleTime = 0.8f;
    private const float LiftTime = 0.25f;
    private const float Height = 1500;

    public required GoalRow Goals { get; init; }
    public required RectTransform Banner { get; init; }

    /// <summary>Tells the goals of a level over its board, which stays in sight.</summary>
    public static void Open(IReadOnlyList<LevelGoal> goals, Action lifted)
    {
        var popup = PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameMessageStart).SetBackgroundEffectEnabled(false).Open<PopupGameMessageStart>()!;
        popup.MissioninfoSetting(goals);
        popup.PostAnimateHideEvent = lifted;
    }

    public void MissioninfoSetting(IReadOnlyList<LevelGoal> goals) => Goals.Show(goals);

    public override void Show()
    {
        base.Show();
        Banner.AnchoredPosition = new(0, Height);
        Tween.MoveAnchoredY(Banner, 0, DropTime).Ease(Ease.OutBack);
        StartRoutine(Play());
    }

    public override void Close(bool forceDestroying) => Tween.MoveAnchoredY(Banner, Height, LiftTime).Ease(Ease.InBack).Then(() =>
    {
        var lifted = PostAnimateHideEvent;
        TerminateInternal(forceDestroying);
        lifted?.Invoke();
    });

    private IEnumerator Play()
    {
        yield return Wait.Seconds(DropTime);
        yield return Stay(IdleTime);
        // What the player brings along is handed over when the change of scenes is over.
        yield return Wait.Until(static () => !LoadSceneUtility.IsLoading);
        Leave();
    }
}
