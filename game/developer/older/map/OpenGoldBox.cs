using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>An open box of gold. Nothing else is touched while the gold is looked at, and then it has gone.</summary>
public sealed class OpenGoldBox : Component
{
    public const float LookTime = 1;

    public void Begin()
    {
        gemRound.SoundManager.PlayEffect("buy", false, 1);
        SetTouch(false);
        CallLater(() => Owner.Active = false, LookTime);
    }

    protected override void OnDisabled()
    {
        CancelCalls();
        SetTouch(true);
    }

    private static void SetTouch(bool isOn)
    {
        if (GameManager.Instance != null) GameManager.Instance.m_isTouch = isOn;
    }
}
