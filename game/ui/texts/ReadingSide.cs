namespace Velvet.Ui;

/// <summary>Stands at the other end of its line while the game speaks a language that is read from the right.</summary>
public sealed class ReadingSide : Component
{
    private bool isTurned;

    /// <summary>An arrow or the like, which points along the reading and is mirrored.</summary>
    public bool Points { get; init; }

    protected override void OnCreate()
    {
        CustomLocalization.UpdateLanguageEvent += Follow;
        Turn();
    }

    protected override void OnDestroyed() => CustomLocalization.UpdateLanguageEvent -= Follow;

    private void Follow(LanguageType language) => Turn();

    private void Turn()
    {
        if (isTurned == Texts.Language.IsReadFromRight) return;
        isTurned = !isTurned;
        var place = (RectTransform)Transform;
        var (low, high, at) = (place.AnchorMin, place.AnchorMax, place.AnchoredPosition);
        (place.AnchorMin, place.AnchorMax, place.AnchoredPosition) = (low.WithX(1 - high.X), high.WithX(1 - low.X), at.WithX(-at.X));
        if (Points) place.LocalScale = place.LocalScale.WithX(-place.LocalScale.X);
        else place.Pivot = place.Pivot.WithX(1 - place.Pivot.X);
    }
}
