namespace Velvet.Tools.Checks;

/// <summary>Looks for one kind of fault in the content.</summary>
public interface ICheck
{
    IEnumerable<Fault> Run();
}

/// <summary>Something to mend: the file, below the repository, and what is wrong with it.</summary>
public readonly record struct Fault(string File, string Message);
