/*
 * Finds the command named by the first argument, hands it the remaining ones and returns its exit
 * code. Asking for help returns 0, and a missing or unknown command lists what there is on the
 * error stream and returns 2. Run stands between Main and the command and turns expected failures
 * into a single line.
 */
using System.IO;
using Velvet.Tools.Balance;
using Velvet.Tools.Build;
using Velvet.Tools.Commands;
using Velvet.Tools.Evening;
using Velvet.Tools.Films;
using Velvet.Tools.Methods;
using Velvet.Tools.Pictures;
using Velvet.Tools.Skeletons;
using Velvet.Tools.Sounds;
using Velvet.Tools.Texts;
using Velvet.Tools.Torture;

namespace Velvet.Tools;

/// <summary>The content tools: one command a run, by its name.</summary>
public static class Program
{
    /// <summary>
    /// The list printed for help follows this order. A new command can only be called once it is
    /// entered here.
    /// </summary>
    private static readonly ICommand[] Commands =
    [
        new BuildCommand(),
        new CheckCommand(),
        new PreviewCommand(),
        new ChapterSheetCommand(),
        new TablesCommand(),
        new TortureCommand(),
        new SoundsCommand(),
        new LoudnessCommand(),
        new FilmsCommand(),
        new ContactSheetCommand(),
        new LanguageSheetCommand(),
        new BalanceCommand(),
        new MakeLevelsCommand(),
        new EveningCommand(),
        new FirstMethodsCommand(),
    ];

    public static int Main(string[] args)
    {
        // Without arguments the name sought is null, which no command bears, so command stays
        // null.
        var command = Array.Find(Commands, command => command.Name == args.FirstOrDefault());
        // Found anywhere among the arguments, --help wins, and the command does not run.
        if (args.Contains("--help"))
        {
            if (command is null) List(Console.Out);
            else Console.WriteLine($"tools {command.Name} {command.Help}");
            return 0;
        }
        if (command is not null) return Run(command, args[1..]);

        if (args.Length > 0) Console.Error.WriteLine($"Unknown command: {args[0]}");
        List(Console.Error);
        return 2;
    }

    /// <summary>Mistakes of whoever calls a command are told in a line. What else goes wrong is a fault of the tool, and keeps its trace.</summary>
    private static int Run(ICommand command, string[] args)
    {
        try
        {
            return command.Run(args);
        }
        catch (Misuse error)
        {
            // TrimStart removes the leading space that an empty message would leave.
            return ICommand.Fail($"{error.Message} Usage: tools {command.Name} {command.Help}".TrimStart());
        }
        catch (Exception error) when (CauseOf(error) is LevelFault or IOException or UnauthorizedAccessException)
        {
            // The filter looks at the cause, so a LevelFault thrown inside a parallel query is
            // still told in one line. Exceptions that do not match pass through uncaught.
            return ICommand.Fail(CauseOf(error).Message);
        }
    }

    /// <summary>The first one, where several things went wrong at once.</summary>
    private static Exception CauseOf(Exception error) => error is AggregateException { InnerExceptions: [var first, ..] } ? CauseOf(first) : error.GetBaseException();

    private static void List(TextWriter to)
    {
        to.WriteLine("Usage: tools COMMAND");
        // Names are padded to 16 columns to line up the help texts.
        foreach (var command in Commands) to.WriteLine($"  {command.Name,-16} {command.Help}");
    }
}
