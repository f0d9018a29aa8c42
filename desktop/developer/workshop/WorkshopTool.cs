namespace Velvet.Desktop.Developer;

/// <summary>The parts of the workshop's menu, in their order. Each has a heading and a colour.</summary>
internal enum WorkshopGroup { Make, Play, Try, Check }

/// <summary>A tool of the workshop: what its card shows, and what a touch opens.</summary>
/// <param name="Name">By which recordings find its card.</param>
internal sealed record WorkshopTool(WorkshopGroup Group, string Name, [property: Names<Sprite>] string Icon, TextKey Title, Action Open)
{
    /// <summary>A few words below the title.</summary>
    public TextKey? About { get; init; }

    /// <summary>A tool that is a scene.</summary>
    public static Action Scene(string name) => () => Scenes.Load(name);
}
