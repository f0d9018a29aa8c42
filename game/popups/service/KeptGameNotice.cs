using System.Runtime.CompilerServices;
using Velvet.Home;

namespace Velvet.Popups;

/// <summary>Tells of another saved game that has come to the place of the one in play, and where it is kept.</summary>
public static class KeptGameNotice
{
    [ModuleInitializer]
    internal static void Register() => HomeGreeter.ToldFirst.Add(static () => KeptGames.Tell(Tell));

    /// <summary>False while no popup can come.</summary>
    /// <param name="level">How far it has come.</param>
    /// <param name="folder">Where it lies.</param>
    /// <param name="known">The player has read it: whoever closes the window before that hears of it at the next start.</param>
    public static bool Tell(string level, string folder, Action known) => PopupMessage.Say($"{Texts.Of("saving.found", level)}\n{folder}", known);
}
