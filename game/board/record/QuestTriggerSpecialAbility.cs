/*
 * Counts special pieces that go off, by listening to a global event from Open until Close and
 * adding one for each type that the config lists.
 */
namespace Velvet.Activities;

/// <summary>Special pieces that count when they go off. Their numbers are those of the pieces.</summary>
public enum AbilityType
{
    Buterfly = ItemType.Butterfly,
    HRocket = ItemType.Line_X,
    VRocket = ItemType.Line_Y,
    Cross = ItemType.Line_C,
}

public sealed class QuestTriggerSpecialAbility : CountingQuest<QuestTriggerSpecialAbilityConfig>
{
    public override void Open() => GlobalEventObserver.TriggerSpecialAbilityEvent += OnTrigger;
    public override void Close() => GlobalEventObserver.TriggerSpecialAbilityEvent -= OnTrigger;
    /// <summary>
    /// The cast holds because both enums share their numbers; an unlisted type or a null config
    /// adds 0.
    /// </summary>
    private void OnTrigger(ItemType type) => Add(config?.abilityType.Contains((AbilityType)type) is true ? 1 : 0);
}

public sealed class QuestTriggerSpecialAbilityConfig : QuestConfigIntTarget
{
    public AbilityType[] abilityType { get; init; } = [];

    /// <summary>
    /// Only the first entry chooses the text: [HRocket, VRocket] gives the hrocket one.
    /// </summary>
    public override string Description => abilityType switch
    {
        [AbilityType.Buterfly, ..] => "task_trigger_butterfly",
        [AbilityType.HRocket, ..] => "task_trigger_hrocket",
        [AbilityType.VRocket, ..] => "task_trigger_vrocket",
        _ => "task_trigger_cross",
    };

    public override Quest CreateQuestInstance() => new QuestTriggerSpecialAbility { config = this };
}
