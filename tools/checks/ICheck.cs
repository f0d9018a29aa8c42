using System.Reflection;

namespace Velvet.Tools.Checks;

/// <summary>Looks for one kind of fault in the content.</summary>
public interface ICheck
{
    /// <summary>Files and folders, below the repository, that it looks at. Most read the game's content as the game does, and some its source.</summary>
    IReadOnlyList<string> Inputs => ["content", ".build/content", "game"];

    /// <summary>Whose code decides what it finds, besides its own.</summary>
    IReadOnlyList<Assembly> Code => [typeof(Component).Assembly, typeof(DelayBehaviour).Assembly];

    IEnumerable<Fault> Run();
}

/// <summary>Something to mend: the file, below the repository, and what is wrong with it.</summary>
public readonly record struct Fault(string File, string Message);
