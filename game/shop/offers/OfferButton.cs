using System.Collections;
using Popup;

namespace Velvet.Shop;

/// <summary>Leads from home to the offer of these days and tells how long it lasts; without an offer it is not there.</summary>
public sealed class OfferButton : Component
{
    private TimedOffer? offer;

    public required PushButton Button { get; init; }
    public required Caption Time { get; init; }

    public void Open()
    {
        if (offer is not null) PopupSystem.GetOpenBuilder().SetType(offer.Popup).Open();
    }

    protected override void OnEnabled() => StartRoutine(Follow());

    private IEnumerator Follow()
    {
        while (true)
        {
            offer = Array.Find(TimedOffer.All, static one => one.IsAvailable());
            Button.Item.Active = offer is not null;
            if (offer is not null) Time.Label.Text = TimedOffer.TimeText(offer.Remaining());
            yield return Wait.Seconds(1);
        }
    }
}
