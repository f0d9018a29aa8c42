/*
 * Holds only enums without explicit values, so members count from zero in the order written, and
 * inserting or moving one shifts the numbers after it. The two wishing tree enums have equal
 * members but are separate types.
 */
namespace Velvet.HomeMap;

// The columns of the map's tables, by their names there.

public enum KeyAreaConfigEnum { order, active, finish, charactorInfo, mapType }

public enum KeyCharactorMoveAnimConfigEnum { id, defaultSpeed, walkSpeed, walkAnim, runSpeed, runAnim, DescendStairsAction, ClimbStairsAction }

public enum KeyCharactorConfigEnum { defaultWalk, walkStartTasks, walkEndTasks, walks }

public enum KeyWishingTreeConfEnum { MaxTaps, TreeVersion, TapsPerRibbon }

public enum KeyIslandWishingTreeConfEnum { MaxTaps, TreeVersion, TapsPerRibbon }

public enum KeyObjectNameConfigEnum { active }

public enum KeyCharacterInfoEnum { CharacterId, Name, FullName, Relationship, Biography, ScreenIndex, TaskID }

public enum KeyFunFactsEnum { FunFactID, CharacterID, Text, TaskID }
