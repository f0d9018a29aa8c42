/*
 * Shows the goals of the current stage and offers moves for an advert. Register ties Build to the
 * popup type; Build makes the window once with all its trays, and each Show picks the tray that
 * fits the number of goals, or the points to reach instead.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.BoardCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>Tells what the stage asks for. An advert brings more moves, once.</summary>
public sealed class MissionPop : CardPopup
{
    private const int ADMoveCount = 3;

    /// <summary>A tray for one goal, for two, and so on.</summary>
    public List<MissionMenu> missionmenu { get; } = [.. Enumerable.Range(1, MissionManager.MostGoals).Select(static goals => new MissionMenu(goals))];

    public required Caption missionscore { get; init; }
    public required PushButton AdObj { get; init; }

    /// <summary>
    /// Runs when the module is loaded, so the type is registered before other code here can open
    /// it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupMission, Build);

    public override void Show()
    {
        base.Show();
        // Without a board it tells of no goal and gives no moves.
        var match = MatchManager.Instance == null ? null : MatchManager.Instance;
        // Without a match this gives no score mission and an empty list, so the code below needs
        // no further null checks.
        var (isScore, goals) = (match?.m_CSD is { isScoreMission: true }, match?.Goals ?? []);
        AdObj.CanBeUsed = match?.m_CSD is not null;
        if (goals.Count == 0) JxDebug.Log("미션이 세팅되어 있지 않습니다.!");
        missionscore.Item.Active = isScore;
        if (isScore) missionscore.Key = ("older.points", goals.Sum(static goal => goal.All).ToString(CultureInfo.InvariantCulture));
        // Zero hides all trays for a score mission. With more goals than the largest tray holds,
        // that tray is used and the surplus is left out.
        ShowTray(isScore ? 0 : int.Min(goals.Count, missionmenu.Count), goals);
    }

    private void ShowTray(int number, IReadOnlyList<LevelGoal> goals)
    {
        foreach (var tray in missionmenu) tray.Item.Active = tray.miconlist.Count == number;
        // The tray for n goals is at n - 1, so three goals use index 2.
        if (number > 0) missionmenu[number - 1].Show(goals);
    }

    /// <summary>
    /// The button is switched off when the reward is given, not when the advert starts; an advert
    /// that brings no reward leaves it usable.
    /// </summary>
    private void GetMoves() => AdvertisementManager.Instance?.ShowRewardedAd(() =>
    {
        AdObj.CanBeUsed = false;
        MissionManager.Instance.AD_MoveAddCnt(ADMoveCount);
    }, null);

    /// <summary>
    /// The popup comes first because the window's buttons call its methods, and it goes into the
    /// window as a component itself.
    /// </summary>
    private static SceneObject Build()
    {
        var popup = new MissionPop
        {
            Card = new() { InTime = 0.25f },
            missionscore = new("Points", TextLook.Number with { Size = 84 }, At(0, 0, 700, 130)),
            AdObj = new("More moves", ButtonLook.Advert, At(0, 0, 560, 136)) { Icon = "kit/advert", Key = ("level.moreMoves", ADMoveCount) },
        };
        popup.AdObj.Clicked.Add(popup.GetMoves);
        var trays = new SceneObject("Goals", At(0, 0, MissionMenu.Width, MissionMenu.Height));
        foreach (var tray in popup.missionmenu) trays.Add(tray);
        return new PopupWindow("PopupMission", width: 900)
        {
            TitleKey = "older.goals",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, At(0, 0, 800, 70)) { Key = "level.collect" },
                trays,
                popup.missionscore,
                popup.AdObj,
                new PushButton("Start", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180)) { Key = "button.play", Clicked = { popup.CloseInternal } },
            },
        };
    }
}
