/*
 * Adds to the given screen a card at the lower centre, with the area's name on a ribbon and a line
 * below it; both texts are looked up by keys built from the area's id.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The name of an area that opens, with what is said of it.</summary>
public static class AreaTitle
{
    public const float Seconds = 4;

    public static void Show(SceneObject screen, AreaItem area) =>
        Scenes.ComeToLife(() => screen.Add(new Panel("Area", "kit/card", Pinned(Alignment.LowerCenter, 0, 150, 920, 330))
    {
        new Jump { Stay = Seconds, Sound = "new_place" },
        new Ribbon("Name", Pinned(Alignment.UpperCenter, 0, 66, 620, Ribbon.Height), hasTails: true) { Key = "Name." + area.id },
        new Caption("Line", TextLook.Heading, new RectTransform().Fill(50, 34, 50, 84)) { Key = "areaLine." + area.id },
    }));
}
