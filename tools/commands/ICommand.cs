namespace Velvet.Tools.Commands;

/// <summary>One thing that the tools can do.</summary>
public interface ICommand
{
    string Name { get; }

    /// <summary>One line for the list of commands.</summary>
    string Help { get; }

    /// <summary>Does it and returns the exit code.</summary>
    int Run(string[] args);

    /// <summary>Says why a command cannot do its work; the exit code of such a run.</summary>
    static int Fail(string message)
    {
        Console.Error.WriteLine(message);
        return 1;
    }
}
