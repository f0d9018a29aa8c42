using Velvet.HomeMap;

namespace Velvet.Extras;

/// <summary>Something that lets touches through while a lesson shows it.</summary>
public sealed class TutorialedObjTaskAds : TutorialedObj
{
    public override void Begin()
    {
        base.Begin();
        if (Get<FadeGroup>() is { } group) group.BlocksTouches = false;
    }

    public override void End()
    {
        base.End();
        if (Get<FadeGroup>() is { } group) group.BlocksTouches = true;
    }
}
