using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>The sand castle: each stage that is won sets a flag on it. A touch shows the treasures.</summary>
public sealed class BeachCastle(LivingSprite picture, VariableLevelCollider areas)
{
    private readonly MapPlace place = BeachSpot.PlaceOf("SandCastle");

    public LivingSprite Picture => picture;

    public void Show(int flags)
    {
        picture.Sprite = BeachSpot.PictureOf(place, flags);
        areas.currentLevel = flags;
        areas.ExectFixCollider(flags);
    }
}
