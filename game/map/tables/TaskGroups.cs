namespace Velvet.HomeMap;

/// <summary>Conditions of tables: a list of groups of tasks, where a single task may stand for a group of one.</summary>
internal static class TaskGroups
{
    public static List<List<string>> Groups(this JxJSONObject? condition) =>
        [.. condition.Entries().Select(static group => group.isList ? [.. group.Texts()] : new List<string> { group.s })];
}
