namespace Velvet.HomeMap;

// The names of what stands in a row of a table. A value is the place of its name in the list.

public enum KeyAreaConfigEnum { order, active, finish, charactorInfo, mapType }

public enum KeyCharactorMoveAnimConfigEnum { id, defaultSpeed, walkSpeed, walkAnim, runSpeed, runAnim, DescendStairsAction, ClimbStairsAction }

public enum KeyCharactorConfigEnum { defaultWalk, walkStartTasks, walkEndTasks, walks }

public enum KeyWishingTreeConfEnum { MaxTaps, TreeVersion, TapsPerRibbon }

public enum KeyIslandWishingTreeConfEnum { MaxTaps, TreeVersion, TapsPerRibbon }

public enum KeyObjectNameConfigEnum { active }

public enum KeyCharacterInfoEnum { CharacterId, Name, FullName, Relationship, Biography, ScreenIndex, TaskID }

public enum KeyFunFactsEnum { FunFactID, CharacterID, Text, TaskID }
