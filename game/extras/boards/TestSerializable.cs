/*
 * Logs two fixed lists of swap types on the first frame, then starts four separate action runs,
 * with delays of 1 to 4 seconds, that share one counter. GetSwapType takes no part in this and
 * depends on its two arguments alone.
 */
using System.Globalization;
using Velvet.Actions;
using Velvet.GridCore;

namespace Velvet.Extras;

/// <summary>Tells in the log what swaps are called, and counts four seconds by actions.</summary>
public sealed class TestSerializable : Component
{
    /// <summary>
    /// Five places, so Tell must get at least five values; with fewer, string.Format throws.
    /// </summary>
    private const string Line = "{0}, {1}, {2}, {3}, {4}";

    private int i;

    /// <summary>The swap that two combos make: two simple pieces only change places.</summary>
    public static SwapType GetSwapType(ElementCombo aCombo, ElementCombo pCombo)
    {
        // Sorted, so the order of the arguments does not matter. Further down the larger value
        // counts double: 3 and 5 give 3 + 2 * 5 = 13.
        var (low, high) = ((ElementCombo)Math.Min((int)aCombo, (int)pCombo), (ElementCombo)Math.Max((int)aCombo, (int)pCombo));
        if (low == ElementCombo.None) return SwapType.None;
        return low == ElementCombo.Normal && high < ElementCombo.Color ? SwapType.Normal : (SwapType)((int)low + 2 * (int)high);
    }

    protected override void OnFirstFrame()
    {
        Tell(1, SwapType.None, SwapType.Normal, SwapType.Normal, SwapType.Dye_Fish, SwapType.Dye_Fish);
        Tell(2, SwapType.Normal, SwapType.Normal, SwapType.Square_Square, SwapType.Dye_Fish, SwapType.Dye_Fish);
        for (var second = 1; second <= 4; second++) JxActionManager.RunActions(new JxDelayTime(second), new JxCallFunc(Debbb));
    }

    private static void Tell(int number, params object[] types) =>
        Log.Info($">>>{number}: {string.Format(CultureInfo.InvariantCulture, Line, types)}");

    /// <summary>
    /// Logs the value before raising it, so the first call prints 0.
    /// </summary>
    private void Debbb() => Log.Info("i is  " + i++);
}
