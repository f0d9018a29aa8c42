/*
 * Hands the template pool builders for the lawnmower, the train carriages, the ticket and the
 * stations when the module is initialised. Nothing is built by the lambdas until PooledView.Build
 * runs them, and it then overwrites the root's name, so "Mower" or "Carriage" does not last. The
 * mower and carriage builders make their skeletons first, because the view at the root is given
 * references into them.
 */
using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.Skeletons;
using static Velvet.GridCore.LookParts;

namespace Velvet.GridCore;

/// <summary>What moves over the board on wheels and wings, with what belongs to it.</summary>
internal static class VehicleTemplates
{
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledView("Level/Elements/SkelLawnmower", NewMower),
        new PooledView("Level/Elements/SkelTrainCarriage_Head", static () => NewCarriage("Level/Elements/SkelTrainCarriage_Head")),
        new PooledView("Level/Elements/SkelTrainCarriage_Tail", static () => NewCarriage("Level/Elements/SkelTrainCarriage_Tail")),
        new PooledView(
            "Level/Elements/SkelTrainTicket", static () => NewPiece(new ElementTrainTicket(), NewSkeleton("Body", "Level/Elements/SkelTrainTicket")))
        {
            Ready = 3,
        },
        NewStation("Level/Elements/SkelTrainStation_Left"),
        NewStation("Level/Elements/SkelTrainStation_Up"),
        NewStation("Level/Elements/SkelTrainStation_Right"),
        NewStation("Level/Elements/SkelTrainStation_Down"),
    ]);

    /// <summary>Only the side that it faces is seen.</summary>
    private static SceneObject NewMower()
    {
        // Left and right load the same skeleton but are separate objects, so each has an animation
        // component of its own.
        SceneObject left =
            NewSkeleton("Left", "Level/Elements/SkelLawnmowerSide", "Cart_1"), right = NewSkeleton("Right", "Level/Elements/SkelLawnmowerSide", "Cart_1");
        SceneObject up = NewSkeleton("Up", "Level/Elements/SkelLawnmowerUp", "Cart_1"), down = NewSkeleton("Down", "Level/Elements/SkelLawnmowerDown", "Cart_1");
        SceneObject collecting = new("Collecting")
        {
            ParticleEffect.Build("arrive", "Light", Color.White),
        }, driving = new("Driving") { ParticleEffect.Build("stream", "Grass", Color.White, "effects/leaf", 0.6f) };
        // They are switched on when there is something to show.
        collecting.Active = driving.Active = false;
        return new("Mower")
        {
            new ElementLawnmower
            {
                // These must be the components of the very objects hung below Body, or the view
                // would drive skeletons that are not part of the mower.
                _leftAnim = left.Get<MySkeletonAnimation>(),
                _rightAnim = right.Get<MySkeletonAnimation>(),
                _upAnim = up.Get<MySkeletonAnimation>(),
                _downAnim = down.Get<MySkeletonAnimation>(),
                _collectParticleTrans = collecting.Transform,
                _runParticleTrans = driving.Transform,
            },
            new SceneObject("Body") { left, right, up, down },
            collecting,
            driving,
        };
    }

    /// <summary>A bar reaches from each carriage to the next one, which the view stretches.</summary>
    private static SceneObject NewCarriage([Names<SceneObject>] string path)
    {
        // The path is both the template's key and the skeleton to load, so head and tail share
        // this code.
        var body = NewSkeleton("Body", path, rest: "still_ce");
        var skeleton = body.Get<MySkeletonAnimation>();
        var bar = NewPicture("Bar", "grid/train-coupling");
        // The bar is one unit wide, so a centred picture now spans -1 to 0: scaling Scaler
        // stretches it from the joint, which stays put.
        bar.Transform.LocalPosition = new(-0.5f, 0, 0);
        // Takes the bone's position but not its rotation, which leaves the turn of the Joint
        // object free.
        var joint = new BoneFollower { skeletonRenderer = skeleton, boneName = "joint", followBoneRotation = false };
        var jointHead = new BoneFollower { skeletonRenderer = skeleton, boneName = "joint-head", followBoneRotation = false };
        return new("Carriage")
        {
            new ElementTrainCarriage { joint = joint, jointHead = jointHead },
            body,
            new SceneObject("Joint") { joint, new SceneObject("Scaler") { bar } },
            new SceneObject("JointHead") { jointHead },
        };
    }

    /// <summary>
    /// The four stations differ only in the path, which the lambda keeps for later builds.
    /// </summary>
    private static PooledView NewStation([Names<SceneObject>] string path) => new(path, () => NewPiece(new ElementTrainStation(), NewSkeleton("Body", path)));
}
