using System.Runtime.CompilerServices;

namespace Velvet.Extras;

/// <summary>There is no advert to watch for a reward.</summary>
public sealed class AlertNoAds : Notice
{
    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<AlertNoAds>(
            "Popup/Alert_NoAds",
            PopupPanelType.Alert_NoAds,
            static () => Build(new AlertNoAds(), "icons/film", "adverts.none.title", "adverts.none.text"));
}
