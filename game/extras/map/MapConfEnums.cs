using Velvet.HomeMap;

namespace Velvet.Extras;

// The tables of the map, grouped by what reads them. A value is the place of its table in the list.

public enum MapAreaConfEnumsFileEnum { AreaConfig }

public enum MapCharactorConfEnumsFileEnum { CharactorMoveAnimConfig, CharactorConfig, AnimSoundConfig }

public enum MapCloseupConfEnumsFileEnum { Closeup }

public enum MapConfigConfEnumsFileEnum { MapConfig }

public enum MapObjectConfEnumsFileEnum { ObjectConfig, SkinConfig, SkinGroupConfig }

public enum MapObjectNameConfEnumsFileEnum { ObjectNameConfig }

public enum MapPointConfEnumsFileEnum { MapPointConfig, TalkConfig, ClickFeedbackConfig }

public enum MapTaskConfEnumsFileEnum { TaskConfig, EventConfig }

/// <summary>The names of all tables of the map.</summary>
public static class MapConfEnums
{
    public static readonly string[] MapAreaConfEnums = Enum.GetNames<MapAreaConfEnumsFileEnum>();
    public static readonly string[] MapCharactorConfEnums = Enum.GetNames<MapCharactorConfEnumsFileEnum>();
    public static readonly string[] MapCloseupConfEnums = Enum.GetNames<MapCloseupConfEnumsFileEnum>();
    public static readonly string[] MapConfigConfEnums = Enum.GetNames<MapConfigConfEnumsFileEnum>();
    public static readonly string[] MapObjectConfEnums = Enum.GetNames<MapObjectConfEnumsFileEnum>();
    public static readonly string[] MapObjectNameConfEnums = Enum.GetNames<MapObjectNameConfEnumsFileEnum>();
    public static readonly string[] MapPointConfEnums = Enum.GetNames<MapPointConfEnumsFileEnum>();
    public static readonly string[] MapTaskConfEnums = Enum.GetNames<MapTaskConfEnumsFileEnum>();

    /// <summary>The people, then what there is to find out about them.</summary>
    public static readonly string[] CharacterInfoEnums = ["CharacterInfo", "FunFacts"];

    /// <summary>What the birds leave behind, then how often each comes.</summary>
    public static readonly string[] LevelEndBonusEnums = ["LevelEndBonus", "BirdsWeights"];

    /// <summary>The house, then the island.</summary>
    public static readonly string[] WishingTreeEnums = [HouseWishTreeConfig.Current.ConfFileName(), IslandWishTreeConfig.Current.ConfFileName()];
}
