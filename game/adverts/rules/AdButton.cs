namespace Yq;

/// <summary>A button after whose click an interstitial may come.</summary>
public sealed class AdButton : Button
{
    public bool m_ShowAd = true;
    public bool m_ForceShowAd;

    /// <summary>Whether the click has led to what was asked for. One that leads nowhere brings no advert.</summary>
    public Func<bool> LeadsOn { get; set; } = static () => true;

    protected override void AfterClick()
    {
        if (m_ShowAd && LeadsOn()) AdButtonUtility.ShowAds(m_ForceShowAd);
    }
}
