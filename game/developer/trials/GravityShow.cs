using System.Collections;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Shows on a board all ways of falling, from the cells where they end upwards, as long as nothing else moves there.</summary>
public sealed class GravityShow : Component
{
    private const float Pause = 3;

    /// <summary>Lets arrows run upstream from all cells where flows end.</summary>
    public static void ShowWays()
    {
        foreach (var cell in MatchManager.Instance.m_ListDropStart) cell.Get<GravityDisplayer>()?.Play();
    }

    protected override void OnFirstFrame() => StartRoutine(Play());

    private static IEnumerator Play()
    {
        yield return Wait.Until(static () => MatchManager.Instance is { m_CSD: not null, TakesTouches: true });
        foreach (var cell in MatchManager.Instance.m_ListBoard) cell.Owner.Add<GravityDisplayer>();
        while (true)
        {
            yield return Wait.Until(static () => MatchManager.Instance.TakesTouches && !Item.SwitchStart);
            ShowWays();
            yield return Wait.Seconds(Pause);
        }
    }
}
