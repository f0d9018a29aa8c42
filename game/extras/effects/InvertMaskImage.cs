namespace Velvet.Extras;

/// <summary>Shows the image of its object only outside of the masks around it.</summary>
public sealed class InvertMaskImage : Component
{
    private const int NotEqual = 6;

    protected override void OnCreate()
    {
        if (Owner.Get<Image>() is not { } image) return;
        var outside = (image.Material ?? Material.Sprite).Copy("outside of masks");
        outside.Set("_StencilComp", NotEqual);
        image.Material = outside;
    }
}
