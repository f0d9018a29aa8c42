using System.Diagnostics;

namespace VelvetEngine;

/// <summary>Waits until an object can be seen, is gone, or says something.</summary>
internal sealed class UntilAct(string path, Func<string, string?> look) : RecordedAct
{
    /// <summary>What other threads bring, as over the network, keeps to the machine's time: a fast world would give up within half a second.</summary>
    private static readonly TimeSpan LeastPatience = TimeSpan.FromMinutes(1);

    private readonly Stopwatch waited = new();

    public override int Patience => waited.Elapsed < LeastPatience ? int.MaxValue : base.Patience;

    public static RecordedAct Read(string text)
    {
        if (text.Split(" trying ", 2) is [var goal, var ways]) return new TryingAct(Read(goal), [.. ways.Split(", ").Select(Parse)]);
        if (text.Split(" says ", 2) is [var speaker, var words]) return new UntilAct(speaker, path => Says(path, words));
        if (text.Split(' ') is not [.. var path, var state]) throw new FormatException();
        return new UntilAct(string.Join(' ', path), state switch
        {
            "visible" => static path => IsVisible(path) ? null : "it cannot be seen",
            "gone" => static path => IsVisible(path) ? "it is still there" : null,
            _ => throw new FormatException(),
        });
    }

    public override string? Begin(Hand hand)
    {
        waited.Start();
        return look(path);
    }

    private static bool IsVisible(string path) =>
        Named.All(path).Exists(static item => Screen.Contains(Named.MiddleOf(item)) && FadeGroup.AlphaAbove(item.Transform) > 0);

    private static string? Says(string path, string words)
    {
        var texts = Named.All(path).SelectMany(static item => item.GetAllBelow<Label>()).Select(static label => label.Text).ToArray();
        if (texts.Length == 0) return "it is not there";
        // Digits of a counter can be labels of their own.
        return texts.Append(string.Concat(texts)).Any(text => text.Contains(words, StringComparison.Ordinal)) ? null : $"it says \"{string.Join("\", \"", texts)}\"";
    }
}
