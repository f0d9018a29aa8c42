/*
 * Fills the ground of a map with its life, and hands one shared PassingTalks to the trees, the
 * ice-cream stand, the click feedback and the people.
 */
namespace Velvet.HomeMap;

/// <summary>Everybody who lives on a map.</summary>
public static class MapLife
{
    public static void AddTo(SceneObject ground, MapType map)
    {
        AmbientLife.AddTo(ground, map);
        var talks = new PassingTalks();
        WishingTrees.AddTo(ground, map, talks);
        if (map == MapType.House)
        {
            IcecreamStand.AddTo(ground, talks);
            EggHunt.AddTo(ground);
        }
        ground.Add(new SceneObject("People") { talks, new ClickFeedback { Talks = talks }, new MapPeople { Map = map, Talks = talks } });
    }
}
