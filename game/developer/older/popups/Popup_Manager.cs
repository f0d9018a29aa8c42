using Popup;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Brings the back key to the older screens and to what is open over them. A level's own bar answers it itself.</summary>
public sealed class Popup_Manager : Component, IEscape
{
    private bool isPause;

    static Popup_Manager() => World.OnReset(static () => Shown.Clear());

    /// <summary>What was opened from the map: 33 the free coins, 14 a level that waits.</summary>
    public static int popup_index { get; set; }

    /// <summary>The one on top is the last.</summary>
    internal static List<BackClickPop> Shown { get; } = [];

    public bool CanEscape()
    {
        // Something is shown that must not be disturbed.
        if (!GameManager.Instance.m_isTouch) return true;
        if (Shown is [.., var top])
        {
            top.BackButtonClick();
            return true;
        }
        switch (GameManager.Instance.GetGameState())
        {
            case GAMESTATE.ThreeMatch: return false;
            case GAMESTATE.CarPort: GameManager.Instance.m_CrruntUI!.GoBack(); return true;
            default: PopupSystem.GetOpenBuilder().SetType(PopupType.PopupQuitGame).Open(); return true;
        }
    }

    protected override void OnPause(bool paused)
    {
        if (isPause && !paused) OnResumePauseChk();
        isPause = paused;
    }

    /// <summary>Whoever left for free moves or to rate the game meets no advert on coming back.</summary>
    public static void OnResumePauseChk()
    {
        var game = GameManager.Instance;
        if (!game.freemovechk && !game.m_ratechk) return;
        game.ResumeAdsTimechk();
        if (game.freemovechk) game.freemovechk = false;
        else game.m_ratechk = false;
    }
}
