namespace Velvet.Developer;

/// <summary>A chapter as it is put together in the editor: all <see cref="TaskDataBuilder"/> below it, in their order, are its things to buy.</summary>
public sealed class ChapterDataBuilder : Component
{
    public TaskData[] ToData() => [.. Owner.GetAllBelow<TaskDataBuilder>().Select(static task => task.ToData())];
}
