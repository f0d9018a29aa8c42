namespace Velvet.HomeMap;

/// <summary>Nobody sees much of the attic before its skylight is open.</summary>
public static class DarkAttic
{
    private const string Area = "Attic", Skylight = "T_AtticOpenSkylight";

    private static readonly Color Dusk = Color.Hex("B3A0CC");

    /// <summary>Darkens the room and everything that stands in it, so its things have to be on the ground already.</summary>
    public static void AddTo(SceneObject ground) => ground.Add(new SceneObject("Dark attic")
    {
        new MapAreaObjectList
        {
            TaskId = Skylight,
            LockColor = Dusk,
            // When the table of areas lacks the attic, its things are not there.
            ObjectList = [ground.Find("Scenery")!.Find(Area)!, .. MapPlaces.In(Area).Select(place => ground.Find(place.Id)).OfType<SceneObject>()],
        },
    });
}
