using System.Runtime.CompilerServices;
using Velvet.Sessions;

namespace Velvet.Home;

/// <summary>What has greeted the player since they came home. Walking from one face of the home to another belongs to the same homecoming.</summary>
public static class Homecoming
{
    /// <summary>So many greetings come at most, so that there is time to play.</summary>
    private const int Most = 2;

    static Homecoming() => World.OnReset(Begin);

    public static int Greetings { get; private set; }

    /// <summary>Whatever else waits does so until the next homecoming.</summary>
    public static bool IsOver => Greetings == Most;

    /// <summary>No offer comes until the next homecoming: one has had its chance, or the player has begun something else.</summary>
    public static bool IsOfferOver { get; set; }

    [ModuleInitializer]
    internal static void Listen() => LoadSceneManager.WentOut += Begin;

    /// <summary>A new homecoming begins: all greetings are counted anew.</summary>
    public static void Begin() => (Greetings, IsOfferOver) = (0, false);

    /// <summary>Shows a greeting, if there is one and it is not too many; tells whether it came.</summary>
    public static bool Greet(Func<bool> show)
    {
        if (IsOver || !show()) return false;
        Greetings++;
        return true;
    }
}
