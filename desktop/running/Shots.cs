/*
 * Take hands the window a test, IsDue, and a handler, SaveDue; both read the same place in the
 * list of times, which only SaveDue moves on. Times count from construction and are taken in the
 * order given, so a smaller one waits behind a larger.
 */
using System.Globalization;
using System.IO;

namespace Velvet.Desktop.Running;

/// <summary>Keeps pictures of the window at given seconds from now on; without any, one after the first second.</summary>
internal sealed class Shots(string folder, double[] times)
{
    private readonly string folder = StartException.Open(() => Directory.CreateDirectory(folder).FullName);
    private readonly double[] times = times.Length > 0 ? times : [1];
    private readonly long start = Clock.Step;
    private int next;

    public void Take(Window window)
    {
        window.IsPictureWanted = IsDue;
        window.Drawn += SaveDue;
    }

    private bool IsDue() => next < times.Length && Clock.Step >= start + Session.StepsIn(times[next]);

    private void SaveDue()
    {
        for (; IsDue(); next++)
        {
            // A time of 1.5 gives 01.50.png under any system language.
            var file = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{times[next]:00.00}.png"));
            Screenshot.Save(file);
            Console.WriteLine(file);
        }
    }
}
