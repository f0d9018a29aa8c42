namespace Velvet.BoardCore;

/// <summary>Each state of the scene has an interface of its own; Main needs none.</summary>
public sealed partial class GameManager
{
    private const float AdvertPause = 60;

    public List<UI_Base> m_UIRootInfo { get; init; } = [];

    public UI_Base? m_CrruntUI { get; private set; }

    /// <summary>The last interruption is long enough ago for an advert.</summary>
    public bool m_add_displaychk { get; private set; }

    public GAMESTATE GetGameState() => m_CrruntUI?.m_GameState ?? GAMESTATE.Main;

    public void SetGameState(GAMESTATE state)
    {
        if (m_CrruntUI?.m_GameState == state) return;
        foreach (var root in m_UIRootInfo) root.EndUI();
        m_CrruntUI = m_UIRootInfo.Find(root => root.m_GameState == state);
        m_CrruntUI?.StartUI();
        if (UIGamePlay.Instance != null) UIGamePlay.Instance.Init();
    }

    public void ResumeAdsTimechk()
    {
        CancelCalls(AllowAdverts);
        m_add_displaychk = false;
        CallLater(AllowAdverts, AdvertPause);
    }

    private void AllowAdverts() => m_add_displaychk = true;
}
