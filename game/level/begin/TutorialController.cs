using Match3;
using Popup;
using Velvet.Tutorials;

namespace Decor;

/// <summary>Before the first levels that a new booster can be taken along to, a hand leads to it. It stands on the popup that offers them.</summary>
public sealed partial class TutorialController : Component
{
    private const float Pause = 1;

    /// <summary>More moves can be taken along sooner, but first players learn to use those that they have.</summary>
    private const int LevelOfMoves = 10;

    private readonly TutorialView view = new("Guide") { IsRound = true };
    private TutorialTask? lesson;

    /// <summary>Teaches the booster that has just opened, if the player has one to try.</summary>
    public void Begin(PopupGameStart popup)
    {
        var level = PlayerData.GetLevel();
        if (level == LevelOfMoves) Teach(popup, HeadStartBoosterType.Move, "headstar_10_1");
        if (level == BoosterUtility.GetHeadStartUnlockLevel((int)HeadStartBoosterType.Rocket)) Tut_Lv15(popup);
        if (level == BoosterUtility.GetHeadStartUnlockLevel((int)HeadStartBoosterType.Bomb)) Tut_Lv17(popup);
    }

    public void Tut_Lv15(PopupGameStart popupStart) => Teach(popupStart, HeadStartBoosterType.Rocket, "headstar_15_1");

    public void Tut_Lv17(PopupGameStart popupStart) => Teach(popupStart, HeadStartBoosterType.Bomb, "headstar_17_1");

    /// <summary>Ends the lesson wherever it is.</summary>
    public void SkipTutorial()
    {
        TutorialManager.Instance?.ClearTask();
        view.Hide();
    }

    protected override void OnCreate() => PopupSystem.Instance?.addOnTransform.Owner.Add(view);

    /// <summary>The popup has closed, or makes room for another one and begins again when it is back.</summary>
    protected override void OnDisabled()
    {
        if (!World.IsQuitting) SkipTutorial();
    }

    protected override void OnDestroyed()
    {
        if (!World.IsQuitting) World.Destroy(view.Item);
    }

    private void Teach(PopupGameStart popup, HeadStartBoosterType type, [NamesText] string key)
    {
        if (PlayerData.current?.match3Data is not { } player || player.GetHeadStartBoosterCount(type) < 1 || player.GetInfinityRemainingTime(type) > 0
            || player.showTutorialStartBooster[(int)type]) return;
        var booster = popup.headStartBoosterViews[(int)type];
        lesson = new PressButtonTask
        {
            startTime = Pause,
            triggerButton = view.triggerButton,
            // Boosters do not answer while the popup still surprises the player.
            Predicate = static () => !HastyTouches.IsSurprise,
            OnStart = () =>
            {
                // The player may have tried it before the lesson begins.
                if (player.showTutorialStartBooster[(int)type]) lesson?.Finish();
                else view.Show(booster.Rect, booster.Rect, key);
            },
            OnTrigger = () =>
            {
                view.Hide();
                popup.OnBoosterPressed((int)type);
            },
        };
    }
}
