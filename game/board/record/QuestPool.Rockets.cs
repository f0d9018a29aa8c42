/*
 * Builds the config of a quest that counts horizontal rockets alone, copying name, target and gems
 * from the given tuple.
 */
using Velvet.Activities;

namespace Velvet.Levels;

/// <summary>Quests that ask for special pieces.</summary>
public sealed partial class QuestPool
{
    private static partial QuestConfig Rockets((string Name, int Target, int Gems) quest) => new QuestTriggerSpecialAbilityConfig
    {
        Name = quest.Name,
        targetCount = quest.Target,
        rewardGemCount = quest.Gems,
        abilityType = [AbilityType.HRocket],
    };
}
