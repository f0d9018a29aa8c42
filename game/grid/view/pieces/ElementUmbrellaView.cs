using MySkel;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>The cloth of an umbrella: each colour has a slot for the moment in which it comes, and one for afterwards.</summary>
public sealed class ElementUmbrellaView(MySkeletonAnimation anim, int subType)
{
    private const int Colours = 7;

    /// <summary>Umbrellas of more colours have a cloth of more parts.</summary>
    private readonly string animPrefix = $"yusan{(subType < 2 ? 5 : subType < 4 ? 6 : 7)}_";

    /// <summary>Takes away the colours that are just coming, and at first all others too.</summary>
    public void Reset(bool init)
    {
        if (anim.Skeleton is not { } skeleton) return;
        if (init) skeleton.SetToSetupPose();
        for (var colour = 1; colour <= Colours; colour++)
        {
            Clear(skeleton, animPrefix + colour);
            if (init) Clear(skeleton, $"{animPrefix}{colour}s");
        }
    }

    /// <summary>Shows the first of some colours as taken.</summary>
    public void UpdateView(List<ElementColor> colors, int actualCount)
    {
        Reset(init: false);
        for (var i = 0; i < actualCount; i++) Fill((int)colors[i], "s");
    }

    /// <summary>Shows the colours that have just come, from one of them on.</summary>
    public void ShowColor(List<ElementColor> colors, int from = 0)
    {
        for (var i = from; i < colors.Count; i++) Fill((int)colors[i], "");
    }

    private void Fill(int colour, string end) => anim.Skeleton?.SetAttachment(animPrefix + colour + end, animPrefix + colour);

    private static void Clear(Skeleton skeleton, string slot)
    {
        if (skeleton.FindSlot(slot) is { } found) found.Attachment = null;
    }
}
