using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Swims in its pond as it likes, and jumps now and then.</summary>
public sealed class MapFish : Component
{
    private const int Draws = 5;

    [Names<Animation>] private static readonly string[] AnimName = ["moren_1", "moren_2", "moren_3", "moren_4", "tiaoyue"];

    private MySkeletonAnimation? fish;
    private string current = "";

    /// <summary>Plays one of its animations, almost never the same twice in a row.</summary>
    public void PlayFishAnim()
    {
        for (var i = 0; i < Draws; i++)
        {
            var next = AnimName[RandomSource.Range(0, AnimName.Length)];
            if (next == current) continue;
            fish?.state?.SetAnimation(0, current = next, loop: true);
            return;
        }
    }

    protected override void OnFirstFrame()
    {
        fish = Get<MySkeletonAnimation>();
        if (fish?.state is not { } state) return;
        state.Complete += _ => PlayFishAnim();
        PlayFishAnim();
    }
}
