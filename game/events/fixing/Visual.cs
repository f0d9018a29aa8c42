namespace Velvet.Activities;

/// <summary>How a thing looks: broken, and after each choice. What has nothing to show in a state has no picture for it.</summary>
[Copied]
public sealed record Visual(RectTransform Place, Image defaultSprite, Image correctSprite, Image wrongSprite)
{
    /// <summary>Shows what a choice makes of it.</summary>
    public void Show(bool correct)
    {
        (defaultSprite.Owner.Active, correctSprite.Owner.Active, wrongSprite.Owner.Active) = (false, correct, !correct);
    }
}
