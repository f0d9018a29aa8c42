namespace Yq;

/// <summary>A button after whose click an interstitial may come.</summary>
public sealed class AdButton : Button
{
    public bool m_ShowAd = true;
    public bool m_ForceShowAd;

    protected override void AfterClick()
    {
        if (m_ShowAd) AdButtonUtility.ShowAds(m_ForceShowAd);
    }
}
