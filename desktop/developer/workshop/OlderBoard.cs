using System.Collections;
using Popup;
using Velvet.BoardCore;
using Velvet.Developer;

namespace Velvet.Desktop.Developer;

/// <summary>A level that a guest plays, with one of the older popups over it. The popup comes as soon as the board is at rest.</summary>
internal static class OlderBoard
{
    /// <summary>Over the interface of a level.</summary>
    private const int OverLevel = 15;

    /// <summary>Enough for whatever a guest may want.</summary>
    private const int GoldOfGuest = 200;

    public static void Open(int level, Func<(SceneObject? Popup, Action Open)> make) => Rehearsal.Begin(level, () =>
    {
        BoardStage.BuildScene(level);
        var (popup, open) = make();
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 35, SortingOrder = OverLevel });
        screen.Name = "Older popups";
        screen.Add(new Popup_Manager());
        screen.Add(new Opener { Open = open });
        if (popup is not null) screen.Add(popup);
    }, Workshop.Open);

    public static void OpenBox(int level) => Open(level, static () =>
    {
        var box = UI_ADPresent.New();
        return (box.Owner, box.AppearADRewardBox);
    });

    public static void OpenContinue(int level) => Open(level, static () =>
    {
        var offer = GameContinuePop.New();
        return (offer.Owner, offer.Open);
    });

    public static void OpenClear(int level) => Open(level, static () =>
    {
        var popup = StageClearPop.New();
        return (popup.Owner, popup.Init);
    });

    /// <summary>The clear of a stage that belongs to the missions.</summary>
    public static void OpenMission(int level) => Open(level, static () =>
    {
        var popup = StageClearPop.New();
        return (popup.Owner, Clear);

        void Clear()
        {
            GameManager.Instance.m_specialmissionchk = true;
            popup.Init();
        }
    });

    public static void OpenGoals(int level) =>
        Open(level, static () => (null, static () => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMission).Open()));

    private sealed class Opener : Component
    {
        public required Action Open { get; init; }

        protected override void OnFirstFrame() => StartRoutine(Wait());

        private IEnumerator Wait()
        {
            yield return VelvetEngine.Wait.Until(static () => MatchManager.Instance is { m_CSD: not null, TakesTouches: true });
            GameManager.Instance.m_GameData.MyGold = GoldOfGuest;
            Open();
        }
    }
}
