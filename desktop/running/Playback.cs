using System.Collections.Generic;
using System.IO;
using VelvetEngine;

namespace Velvet.Desktop.Running;

/// <summary>Hands recorded input to the world at the steps at which it happened.</summary>
internal sealed class Playback(string file)
{
    private readonly IReadOnlyList<(long Step, InputEvent Event)> events = StartException.Open(() => Recording.Read(File.ReadAllText(file)));
    private int next;

    public void Drive(Window window) => window.Stepping += PushDue;

    private void PushDue()
    {
        for (; next < events.Count && events[next].Step <= Clock.Step; next++) Pointer.Push(events[next].Event);
    }
}
