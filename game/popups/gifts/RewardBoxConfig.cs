using Velvet.Skeletons;

namespace Velvet.Popups;

/// <summary>A gift box: a still picture while it is closed, a skeleton when it opens. Some boxes fly in.</summary>
public sealed class RewardBoxConfig : Component
{
    private Material? defaultMat;

    public SceneObject? image { get; init; }
    public required MySkeletonGraphic anim { get; init; }

    /// <summary>Its rewards come from here.</summary>
    public required Transform rewardItemMoveBeginPos { get; init; }
    public required RewardBoxSourceType sourceType { get; init; }

    /// <summary>How it flies in; none for a box that simply stands there.</summary>
    public CurveTemplate? curve => Get<CurveTemplate>();

    /// <summary>A box without a still picture always shows its skeleton.</summary>
    public void ShowImage() => Show(image is not null);

    public void ShowAnimation() => Show(false);

    /// <summary>Takes back what was laid over its colours.</summary>
    public void UseDefaultMat() => anim.Material = defaultMat;

    /// <summary>Flies from where it stands to the middle of what holds it.</summary>
    public void SetupCurveAndExcude()
    {
        if (curve is not { } flight) return;
        flight.target = Transform;
        (flight.info.autoDestroy, flight.info.distanceX, flight.info.distanceY) = (false, -Transform.LocalPosition.X, -Transform.LocalPosition.Y);
        flight.isExecute = true;
    }

    protected override void OnCreate() => defaultMat = anim.Material;

    private void Show(bool isStill)
    {
        if (image is not null) image.Active = isStill;
        anim.Owner.Active = !isStill;
    }
}
