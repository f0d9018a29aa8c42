/*
 * Lists asset bundle names: by area id, for the first screen, and for whole maps. Of builds the
 * regular names of an area from its id and Kinds, and People adds those for the numbers; areas
 * that don't fit the pattern are written out, such as TreeHouse with skinicons alone. AreaItem
 * looks its id up in roomAbs, takes an empty list for an unknown one, and checks the names
 * together with its prefab's path. Of writes lower case while the fixed lists also hold names like
 * Entrance_SkinIcons.ab, so an exact comparison doesn't match entrance_skinicons.ab with it.
 */
namespace Velvet.HomeMap;

/// <summary>Which bundles the parts of the map are made of, by their short names.</summary>
public static class RoomAbInfo
{
    /// <summary>
    /// Of puts each of these behind the lower-case id, so Of("Bedroom", 8) gives
    /// bedroom_cutscence.ab, bedroom_skinicons.ab, bedroom_taskicons.ab, c8.ab and c8_model.ab. The
    /// spelling goes into the names as it stands, so changing it here changes what is looked for.
    /// The field has to stay above roomAbs: static initializers run in the order of the text, and
    /// that of roomAbs calls Of, which would find null here and throw.
    /// </summary>
    private static readonly string[] Kinds = ["cutscence", "skinicons", "taskicons"];

    /// <summary>By the area's id; some have none of their own.</summary>
    public static Dictionary<string, List<string>> roomAbs { get; } = new()
    {
        ["Doorway"] = ["doorway_skinicons.ab", "env_house_default.ab", "env_house_common.ab"],
        ["Entrance"] =
        [
            .. Of("Entrance"), "c1.ab", "c1_model.ab", "c2.ab", "c3.ab", "c3_model.ab", "c4.ab", "c4_model.ab", "c5.ab", "c5_model.ab", "c6.ab", "c6_model.ab",
            "c7.ab", "c7_model.ab", "c101.ab", "c102.ab", "c103.ab", "c104.ab", "c104_model.ab", "c105.ab", "c105_model.ab",
        ],
        ["Bedroom"] = Of("Bedroom", 8),
        ["GardenLibrary"] = Of("GardenLibrary"),
        ["Garden"] = Of("Garden", 9),
        ["DiningRoom"] = Of("DiningRoom", 10),
        ["KitchenRoom"] = Of("KitchenRoom", 11, 12),
        ["Garage"] = Of("Garage"),
        ["ServantRoom"] = Of("ServantRoom", 13, 14),
        ["Ballroom"] = Of("Ballroom", 15),
        ["Lounge"] = Of("Lounge"),
        ["Conservatory"] = Of("Conservatory"),
        ["Study"] = Of("Study"),
        ["Courtyard"] = Of("Courtyard", 16),
        ["Gallery"] = Of("Gallery"),
        ["Studio"] = Of("Studio"),
        ["TreeHouse"] = ["treehouse_skinicons.ab", .. People(17)],
        ["GameRoom"] = Of("GameRoom"),
        ["Attic"] = Of("Attic"),
        ["IsDoorway"] =
        [
            .. Of("IsDoorway"), "env_imentrancelock.ab", "env_ihallwaylock.ab", "env_ihallwaylock_png.ab", "env_iwendrelsroomlock.ab",
            "env_iwendrelsroomlock_png.ab", "env_ibeachlock.ab", "env_idiningroomlock.ab", "env_iplayersroomlock.ab", "env_istudylock.ab",
            "env_icourtyardlock.ab", "env_island_default.ab", "env_island_common.ab",
        ],
        ["IMEntrance"] = [.. Of("IMEntrance", 18), "c100.ab"],
        ["IHallway"] = [],
        ["IWendrelsRoom"] = Of("IWendrelsRoom"),
        ["IBeach"] = [.. Of("IBeach"), "thornby_model.ab"],
        ["IDiningRoom"] = [],
        ["IPlayersRoom"] = [],
        ["IStudy"] = [],
        ["ICourtyard"] = [],
        ["BeachParty"] = ["env_beachparty_default.ab"],
    };

    /// <summary>What has to be there before the first screen.</summary>
    public static IReadOnlyList<string> AB_SMALL_NECESSARY_NAMES { get; } =
    [
        "fonts.ab", "shader.ab", "three_d.ab", "Env_common_ui.ab", "c1.ab", "c2.ab", "c3.ab", "c4.ab", "c5.ab", "c6.ab", "c1_model.ab", "c3_model.ab",
        "c4_model.ab", "c103.ab", "c102.ab", "c5_model.ab", "c6_model.ab", "c7_model.ab", "c7.ab", "c101.ab", "Entrance_SkinIcons.ab",
        "Entrance_TaskIcons.ab", "Doorway_SkinIcons.ab", "env_house_default.ab", "env_house_common.ab", "env_AtticLock.ab", "env_CourtyardLock.ab",
        "env_BallroomLock.ab", "env_BedroomLock.ab", "env_GameRoomLock.ab", "env_DiningRoomLock.ab", "env_GalleryLock.ab", "env_GardenLibraryLock.ab",
        "env_GardenLock.ab", "env_KitchenRoomLock.ab", "env_LoungeLock.ab", "env_ServantRoomLock.ab", "env_StudioLock.ab", "env_StudyLock.ab",
        "env_GarageLock.ab", "env_ConservatoryLock.ab", "env_ConservatoryLock_png.ab", "env_StudyLock_png.ab", "env_CourtyardLock_png.ab",
        "env_BedroomLock_png.ab", "env_GalleryLock_png.ab", "DoorwayPrefab.ab", "EntrancePrefab.ab", "Entrance_Cutscence.ab", "env_GardenLock_png.ab",
        "env_KitchenRoomLock_png.ab", "env_GardenLibraryLock_png.ab", "env_DiningRoomLock_png.ab", "env_ServantRoomLock_png.ab",
        "env_BallroomLock_png.ab", "env_LoungeLock_png.ab", "env_StudioLock_png.ab", "env_TreeHouseLock.ab", "env_TreeHouseLock_png.ab",
        "env_GameRoomLock_png.ab", "env_AtticLock_png.ab",
    ];

    /// <summary>The bundles that each map needs as a whole.</summary>
    public static Dictionary<string, List<string>> AB_ALL_NESSARY_NAMES { get; } = new()
    {
        ["House"] = ["DoorwayPrefab.ab", "Doorway_SkinIcons.ab", "env_house_default.ab"],
        ["Island"] =
        [
            "env_imentrancelock.ab", "env_ihallwaylock.ab", "env_ihallwaylock_png.ab", "env_iwendrelsroomlock.ab", "env_iwendrelsroomlock_png.ab",
            "env_ibeachlock.ab", "env_idiningroomlock.ab", "env_iplayersroomlock.ab", "env_istudylock.ab", "env_icourtyardlock.ab", "IsDoorwayPrefab.ab",
            "IsDoorway_Cutscence.ab", "IsDoorway_SkinIcons.ab", "IsDoorway_TaskIcons.ab", "env_island_default.ab",
        ],
        ["BeachParty"] = ["BeachPartyPrefab.ab", "env_beachparty_default.ab"],
    };

    /// <summary>The scenes and icons of an area, then whom one gets to know there.</summary>
    private static List<string> Of(string area, params int[] people) =>
        [.. Kinds.Select(kind => $"{area.ToLowerInvariant()}_{kind}.ab"), .. People(people)];

    /// <summary>
    /// Gives two names for each number, in the order given: 11 and 12 become c11.ab, c11_model.ab,
    /// c12.ab and c12_model.ab. No numbers give an empty sequence, so Of("Garage") holds just its
    /// three kinds. A number listed without a model, such as c2.ab or c100.ab, is written out by
    /// hand, because this would add a model name for it.
    /// </summary>
    private static IEnumerable<string> People(params int[] people) => people.SelectMany(static number => new[] { $"c{number}.ab", $"c{number}_model.ab" });
}
