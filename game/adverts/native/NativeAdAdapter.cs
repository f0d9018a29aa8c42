namespace Velvet.Adverts;

/// <summary>Keeps the advert of a network until there is a card to show it on.</summary>
public abstract class NativeAdAdapter<T>() : BaseAdAdapter(AdFormat.NATIVEAD), NativeAdInterface where T : class
{
    private NativeAdUI? card;

    public override bool Available => Ad is not null;

    protected T? Ad { get; set; }

    public void SetNativeAdUI(NativeAdUI nativeAdUI) => card = nativeAdUI;

    protected abstract void Show(T ad, NativeAdUI card);

    protected override void ShowInternal()
    {
        if (card != null && Ad is not null) Show(Ad, card);
        else Hide();
    }
}
