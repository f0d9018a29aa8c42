/*
 * Ties an event to a lesson: the manager files it by triggerEventInfo, asks CanTrigger, and lets
 * Trigger play the lesson.
 */
namespace Velvet.HomeMap;

/// <summary>Begins a lesson at an event, when its conditions hold.</summary>
public sealed class TutorialTrigger : ConditionListener
{
    public required TutorialManagerEventInfo triggerEventInfo { get; init; }

    [Names<SceneObject>("Tutorials/")]
    public required string triggerTutorialName { get; init; }

    public bool CanTrigger() => IsSatisfy(UserModel.Current);

    /// <summary>
    /// Does not ask the conditions itself; an empty name or a missing manager begins nothing.
    /// </summary>
    public void Trigger()
    {
        JxDebug.Log("TutorialTrigger trigger");
        if (triggerTutorialName.Length > 0) TutorialManager_N.Current?.Play(triggerTutorialName);
    }

    public bool TryTrigger()
    {
        if (!CanTrigger()) return false;
        Trigger();
        return true;
    }
}
