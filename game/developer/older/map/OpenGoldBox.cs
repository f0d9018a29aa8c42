using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>An open box of gold. Nothing else is touched while the gold is looked at.</summary>
public sealed class OpenGoldBox : Component
{
    private const float LookTime = 1;

    public void Begin()
    {
        gemRound.SoundManager.PlayEffect("buy", false, 1);
        SetTouch(false);
        CallLater(End, LookTime);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        End();
    }

    private static void End() => SetTouch(true);

    private static void SetTouch(bool isOn)
    {
        if (GameManager.Instance != null) GameManager.Instance.m_isTouch = isOn;
    }
}
