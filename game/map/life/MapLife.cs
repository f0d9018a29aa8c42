namespace Velvet.HomeMap;

/// <summary>Everybody who lives on a map.</summary>
public static class MapLife
{
    public static void AddTo(SceneObject ground, MapType map)
    {
        var talks = new PassingTalks();
        ground.Add(new SceneObject("People") { talks, new MapPeople { Map = map, Talks = talks } });
    }
}
