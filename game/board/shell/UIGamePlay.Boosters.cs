using gemRound;
using Match3;
using Popup;

namespace Velvet.BoardCore;

/// <summary>
/// A touched card aims its booster, and the next touched cell receives it. Meanwhile the theatre is dark and a guide stands where the goals are.
/// </summary>
public sealed partial class UIGamePlay : IEscape
{
    private const float SlideTime = 0.25f;
    private const float DarkenTime = 0.35f;
    private const float Darkness = 0.65f;

    /// <summary>The page of a booster's lesson on which it is touched.</summary>
    private const int LessonPage = 1;

    private CashItem selected = CashItem.None;
    private UIEdgeSnapPosition countsPlace = null!;

    /// <summary>Moves and goals, which make room for the guide.</summary>
    public required RectTransform Counts { get; init; }
    public required BoosterGuideView Guide { get; init; }
    public required CurrencyUIView Currencies { get; init; }

    /// <summary>Darkens what lies behind the board.</summary>
    public required SpriteRenderer Shade { get; init; }

    /// <summary>Chooses a booster, or puts the chosen one back.</summary>
    public void Press(CashItem booster)
    {
        var match = MatchManager.Instance;
        if (!match.TakesTouches || HastyTouches.IsSurprise)
        {
            Cards[(int)booster].Refuse();
            return;
        }
        if (!EndsLesson(booster)) return;
        if (selected == booster) Deselect();
        else if (IsLocked(booster)) PopupUtility.OpenPopupLiteMessage(Texts.Of("board.unlocksAt", UnlockStage(booster)));
        else if (StockOf(booster) < 1) PopupSystem.GetOpenBuilder().SetType(PopupType.PopupShop).Open();
        else Select(booster);
    }

    /// <summary>The back key puts back what is being aimed.</summary>
    public bool CanEscape()
    {
        if (selected == CashItem.None) return false;
        Deselect();
        return true;
    }

    /// <summary>Uses the booster that is being aimed on a cell; lightning needs a colour, and a hammer something that feels it.</summary>
    public void CashItemUse(Board board)
    {
        if (selected == CashItem.None) return;
        if (selected == CashItem.Lightning && board.m_Item is null or { m_Color: ColorType.None } || selected == CashItem.Hammer && !board.CanBeHit)
        {
            Guide.Refuse();
            return;
        }
        var used = selected;
        if (KanvuiTutorialManager.Instance.inTutorial) KanvuiTutorialManager.Instance.Tutorial_End();
        MatchManager.Instance.Report(used);
        PlayerData.current?.match3Data.AddIngameBooster(StockNameOf(used), -1);
        LevelDeal.Move();
        Deselect();
        ShowBoosters();
        var screen = UI_ThreeMatch.Instance;
        AbilityManager.Instance.Await(StartRoutine(used switch
        {
            CashItem.Hammer => screen.Co_Hammer_Scene(board, () => AbilityManager.Instance.Hammer(board, Used)),
            CashItem.Bomb => screen.Co_Bomb_Scene(board, () => AbilityManager.Instance.CrossBomb(board, Used)),
            _ => screen.Co_Thunder_Scene(board, () => AbilityManager.Instance.ColorThunder(board, Used)),
        }));

        void Used() => GlobalEventObserver.InvokeUseIngameBoosterEvent(used);
    }

    private void OnBoosterCame(object? count) => ShowBoosters();

    private void ShowBoosters()
    {
        for (var i = 0; i < Cards.Count; i++)
        {
            var booster = (CashItem)i;
            (Cards[i].IsLocked, Cards[i].Count) = (IsLocked(booster), StockOf(booster));
            Cards[i].IsNew = MatchManager.Instance.m_StageIndex == UnlockStage(booster) && !SecurityPlayerPrefs.GetBool(TriedKey(booster), false);
        }
    }

    private void Select(CashItem booster)
    {
        Aim(booster, TouchState.CashItemUse);
        SecurityPlayerPrefs.SetBool(TriedKey(booster), true);
        // Other boards have cards for the same boosters, which are not new there any more either.
        if (PlayerData.current is { } player) player.match3Data.showTutorialIngameBooster[(int)booster] = true;
        Cards[(int)booster].IsNew = false;
        Guide.Show(StockNameOf(booster));
        countsPlace.Hide(SlideTime, doKill: true);
        Currencies.Hide(false, false, false, false);
        Tween.Fade(Shade, Darkness, DarkenTime);
    }

    private void Deselect()
    {
        if (selected != CashItem.None)
        {
            Guide.Hide();
            countsPlace.Show(SlideTime, doKill: true);
            Currencies.Show(showMoreGem: true, showMoreCoin: true);
            Tween.Fade(Shade, 0, DarkenTime);
        }
        Aim(CashItem.None, TouchState.Switching);
    }

    private void Aim(CashItem booster, TouchState touches)
    {
        selected = booster;
        for (var i = 0; i < Cards.Count; i++) Cards[i].IsChosen = (CashItem)i == booster;
        MatchManager.Instance.SetTouchState(touches);
        ShowHands();
    }

    /// <summary>A lesson allows only the booster that it is about, and has done its work then.</summary>
    private static bool EndsLesson(CashItem booster)
    {
        var lesson = KanvuiTutorialManager.Instance;
        if (!lesson.inTutorial) return true;
        if (MatchManager.Instance.m_StageIndex != UnlockStage(booster) || lesson.Page != LessonPage) return false;
        lesson.Tutorial_End();
        return true;
    }

    private static BoosterType StockNameOf(CashItem booster) => BoosterWords.Of(booster).InLevel!.Value;
    private static string TriedKey(CashItem booster) => $"ItemTutorial{(int)booster + 1}";
    private static int UnlockStage(CashItem booster) => KanvuiTutorialManager.BoosterLessons[(int)booster];
    private static bool IsLocked(CashItem booster) => MatchManager.Instance.m_StageIndex < UnlockStage(booster);

    /// <summary>Trials without a player have one of each for every use.</summary>
    private static int StockOf(CashItem booster) => PlayerData.current?.match3Data.GetIngameBoosterCount(StockNameOf(booster)) ?? 1;
}
