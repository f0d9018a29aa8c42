namespace Velvet.HomeMap;

/// <summary>A lesson that counts as learned after an event.</summary>
public sealed class TutorialId : ConditionListener
{
    public required int id { get; init; }
    public required TutorialManagerEventInfo completeEventInfo { get; init; }

    public void TryComplete() => UserModel.Current?.AddCompletedTutorialId(id);
}
