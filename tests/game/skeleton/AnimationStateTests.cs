/*
 * Checks how AnimationState plays, queues, fades and layers animations on a skeleton, and in which
 * order it reports this. The constructor builds both from a small JSON text and subscribes to the
 * state's events, which all append to one shared text. Play moves the time with Update and then
 * poses the skeleton with Apply, once for each delta. Tests compare the collected text and the
 * arm's rotation, and clear the text when the beginning does not matter.
 */
using MySkel;

namespace Velvet.Tests.Skeletons;

public sealed class AnimationStateTests : SkeletonTest
{
    /// <summary>
    /// "turn" lasts one second and goes from 0 to 90 degrees. "bow" holds -30 degrees and lasts a
    /// second too, because of its second key for x. "pose" has a single key at 0 and therefore no
    /// length.
    /// </summary>
    private const string Json = """
        {"bones":[{"name":"root"},{"name":"arm","parent":"root"}],
         "events":{"knock":{"int":3}},
         "animations":{
           "turn":{"bones":{"arm":{"rotate":[{"time":0,"angle":0},{"time":1,"angle":90}]}},"events":[{"time":0,"name":"knock"},{"time":0.5,"name":"knock","int":7}]},
           "bow":{"bones":{"arm":{"rotate":[{"time":0,"angle":-30}],"translate":[{"time":0,"x":8},{"time":1,"x":8}]}}},
           "pose":{"bones":{"arm":{"rotate":[{"time":0,"angle":20}]}}}}}
        """;

    private readonly Skeleton skeleton;
    private readonly AnimationState state;
    /// <summary>
    /// Collects the state's events in the order in which they are raised, so a comparison checks
    /// the order and the number together.
    /// </summary>
    private string heard = "";

    public AnimationStateTests()
    {
        var asset = Asset(Json);
        skeleton = new(asset.GetSkeletonData(false)!);
        state = new(asset.GetAnimationStateData()!);
        state.Start += entry => heard += $"start {entry.Animation.Name}, ";
        state.Interrupt += entry => heard += $"interrupt {entry.Animation.Name}, ";
        state.End += entry => heard += $"end {entry.Animation.Name}, ";
        state.Dispose += entry => heard += $"dispose {entry.Animation.Name}, ";
        state.Complete += entry => heard += $"complete {entry.Animation.Name}, ";
        // The value is the key's own number where it has one, such as 7, and otherwise the 3 from
        // the definition of the event.
        state.Event += (_, e) => heard += $"{e.Data.Name} {e.intValue}, ";
    }

    private Bone Arm => skeleton.FindBone("arm")!;

    [Fact]
    public void EventsAndCompletionsComeInOrderInEveryLoop()
    {
        state.SetAnimation(0, "turn", true);
        // The time reaches 1.2. The step to 0.8 passes the knock at 0.5, and the step to 1.2
        // passes the end and the knock at 0 of the second round. The arm is then at 0.2 × 90 = 18
        // degrees.
        Play(0, 0.4f, 0.4f, 0.4f);
        Assert.Equal("start turn, knock 3, knock 7, complete turn, knock 3, ", heard);
        Assert.Equal(18, Arm.rotation, 0.01f);
        Assert.True(state.HasActiveTrack);
    }

    [Fact]
    public void APlayedAnimationCompletesOnceAndThenRests()
    {
        state.SetAnimation(0, "turn", false);
        // The end is passed in the step from 0.9 to 1.1. The two long steps after it would show a
        // second completion.
        Play(0, 0.9f, 0.2f, 1, 1);
        Assert.Equal("start turn, knock 3, knock 7, complete turn, ", heard);
        Assert.False(state.HasActiveTrack);
    }

    [Fact]
    public void AnAnimationThatIsFollowedByAnotherCompletesOnceWhateverItsLength()
    {
        // Lengths from 0.25 to 3 seconds in steps of a twentieth, 56 in all. With three fades each
        // that makes 168 cases.
        var lengths = Enumerable.Range(5, 56).Select(static twentieths => twentieths / 20f).ToArray();
        // The numbers need a decimal point to be valid JSON, whatever the culture of the machine
        // is.
        var animations = lengths.Select(static (length, i) => FormattableString.Invariant(
            $$"""  "a{{i}}": { "bones": { "root": { "rotate": [{ "time": 0, "angle": 0 }, { "time": {{length}}, "angle": 9 }] } } }  """));
        var asset = Asset($$"""  { "bones": [{ "name": "root" }], "animations": { {{string.Join(',', animations)}} } }  """);
        var faults = new List<string>();
        foreach (var (i, length) in lengths.Index())
        {
            foreach (var fade in (float[])[0.1f, 0.2f, 0.25f])
            {
                var (followed, first, second) = (new AnimationState(asset.GetAnimationStateData()!), 0, 0);
                // The fade has to be set before the animations are added, since a queued one takes
                // its start from the length less the fade.
                followed.Data.DefaultMix = fade;
                followed.SetAnimation(0, $"a{i}", false).Complete += _ => first++;
                // A short one begins to give way while the first still fades out.
                followed.AddAnimation(0, $"a{i}", false, 0).Complete += _ => second++;
                followed.AddAnimation(0, "a0", true, 0);
                var shown = new Skeleton(asset.GetSkeletonData(false)!);
                // 400 steps are about 6.7 seconds, more than two of the longest animations take
                // one after the other.
                for (var step = 0; step < 400; step++)
                {
                    followed.Update(1 / 60f);
                    followed.Apply(shown);
                }
                // Collects the failures instead of stopping at the first, so that one run shows
                // which lengths and fades are affected.
                if ((first, second) != (1, 1)) faults.Add($"{length} with a fade of {fade}: {first}, {second}");
            }
        }
        Assert.Equal([], faults);
    }

    [Fact]
    public void AFadeGoesFromOneAnimationToTheNext()
    {
        state.Data.SetMix("turn", "bow", 0.4f);
        state.SetAnimation(0, "turn", false);
        Play(0, 1);
        // What "turn" reported on its way is of no interest here, and the text starts anew with
        // the change.
        heard = "";
        state.SetAnimation(0, "bow", true);
        Play(0.1f);
        // "turn" is interrupted when the fade begins but has not ended yet. Its end and its
        // disposal come after the fade is over.
        Assert.Equal("interrupt turn, start bow, ", heard);
        // After a quarter of the fade three quarters of the old 90 are left, and from those the arm has come a quarter of the way to -30.
        Assert.Equal([43.125f, 2], [Arm.rotation, Arm.x], (a, b) => MathF.Abs(a - b) < 0.01f);
        Play(0.3f, 0.1f);
        Assert.Equal([-30, 8], [Arm.rotation, Arm.x], (a, b) => MathF.Abs(a - b) < 0.01f);
        Assert.EndsWith("end turn, dispose turn, ", heard);
    }

    [Fact]
    public void AFadeKeepsItsWayRound()
    {
        // A fade as long as "turn" itself lets both move at once, from 20 degrees to a target that
        // goes from 0 to 90.
        state.Data.DefaultMix = 1;
        state.SetAnimation(0, "pose", false);
        Play(0);
        state.SetAnimation(0, "turn", false).TrackTime = 0;
        var last = 20f;
        for (var i = 0; i < 20; i++)
        {
            Play(0.05f);
            // A fade that changed its mind about the shorter way round would leap by a large part
            // of a circle in one step, while the real movement stays below 10 degrees.
            Assert.True(MathF.Abs(Arm.rotation - last) < 10, $"from {last} to {Arm.rotation}");
            last = Arm.rotation;
        }
        Assert.Equal(90, last, 5f);
    }

    /// <summary>A scale of 0 has no sign, and must not hide the bone for the first frame of a fade.</summary>
    [Theory]
    [InlineData("gone", "full")]
    [InlineData("full", "gone")]
    public void AFadeToOrFromNothingIsGradual(string from, string to)
    {
        var asset = Asset("""
            {"bones":[{"name":"root"}],
             "animations":{"gone":{"bones":{"root":{"scale":[{"time":0,"x":0,"y":0}]}}},"full":{"bones":{"root":{"scale":[{"time":0,"x":1,"y":1}]}}}}}
            """);
        asset.defaultMix = 1;
        var (skeleton, state) = (new Skeleton(asset.GetSkeletonData(false)!), new AnimationState(asset.GetAnimationStateData()!));
        state.SetAnimation(0, from, true);
        state.Apply(skeleton);
        state.SetAnimation(0, to, true);
        // The scale before the fade is the first value, so that a jump in the very first frame is
        // seen as well.
        var scales = new List<float> { skeleton.bones.Items[0].scaleX };
        for (var i = 0; i < 11; i++)
        {
            state.Update(0.1f);
            state.Apply(skeleton);
            scales.Add(skeleton.bones.Items[0].scaleX);
        }
        // Pairs each value with the one after it. A smooth fade of one second changes by little in
        // a tenth, while a hidden or popping bone would change by 1.
        var steps = scales.Zip(scales.Skip(1), static (a, b) => MathF.Abs(a - b));
        Assert.All(steps, static step => Assert.InRange(step, 0, 0.25f));
    }

    [Fact]
    public void AQueuedAnimationStartsAtTheEndLessItsFade()
    {
        state.Data.DefaultMix = 0.2f;
        state.SetAnimation(0, "turn", false).TrackTime = 0.3f;
        var next = state.AddAnimation(0, "bow", false, 0);
        // With a delay of 0 the start is worked out: a length of 1 less a fade of 0.2 gives 0.8.
        // The 0.3 already played does not shorten it, since the delay counts on the track's own
        // time.
        Assert.Equal(0.8f, next.Delay, 0.0001f);
        Assert.Same(next, state.GetCurrent(0)!.Next);
        // The track time goes from 0.3 to 0.75, which is too early, and then to 0.85, which is
        // past the 0.8.
        Play(0, 0.45f, 0.1f, 0.01f);
        Assert.Equal("bow", state.GetCurrent(0)!.Animation.Name);
        Assert.Contains("interrupt turn, start bow", heard);
    }

    [Fact]
    public void WhatStillWaitsBelowLeavesTheOthersTheirSetUpPose()
    {
        state.AddAnimation(0, "bow", false, 1);
        state.SetAnimation(1, "pose", true).Alpha = 0.5f;
        Play(0.1f, 0.1f, 0.1f);
        // The lower track still waits and adds nothing, so half of the pose's 20 degrees counts
        // from the set-up angle of 0.
        Assert.Equal(10, Arm.rotation, 0.01f);
        Play(0.8f, 0.1f);
        // Half of the way from the bow to the pose.
        Assert.Equal(-5, Arm.rotation, 0.01f);
    }

    [Fact]
    public void WhatWasNeverSeenIsNotFadedFrom()
    {
        // There is no Apply between the two calls, so "turn" has not posed anything. It is ended
        // and disposed of at once, before "bow" starts, and no fade is kept.
        state.SetAnimation(0, "turn", false);
        var second = state.SetAnimation(0, "bow", false);
        Assert.Null(second.MixingFrom);
        Assert.Equal("start turn, interrupt turn, end turn, dispose turn, start bow, ", heard);
    }

    [Fact]
    public void AHandlerMayChangeAndClearTracks()
    {
        // The handlers change the tracks while Apply is going through them, one by replacing its
        // own animation and one by clearing everything.
        state.SetAnimation(0, "turn", false).Complete += _ => state.SetAnimation(0, "bow", true);
        state.SetAnimation(1, "pose", false).Complete += _ => state.ClearTracks();
        heard = "";
        Play(0);
        // The pose has no length and completes in its first frame. Its handler clears the tracks
        // before the state's handler runs, yet the ends are reported after the completion, because
        // events raised by a handler wait for their turn.
        Assert.Equal("knock 3, complete pose, end turn, dispose turn, end pose, dispose pose, ", heard);
        Assert.Null(state.GetCurrent(0));

        state.SetAnimation(0, "turn", false).Complete += _ => state.SetAnimation(0, "bow", true);
        heard = "";
        Play(0, 1);
        Assert.Equal("knock 3, knock 7, complete turn, interrupt turn, start bow, ", heard);
    }

    [Fact]
    public void AFaultyHandlerSilencesNobodyElse()
    {
        var entry = state.SetAnimation(0, "pose", false);
        entry.Complete += _ => throw new InvalidOperationException("faulty");
        entry.Complete += _ => heard += "second, ";
        Play(0);
        // The entry's own handlers run before those of the state. The error of the first is logged
        // and stops neither the second nor the state's.
        Assert.Equal("start pose, second, complete pose, ", heard);
        Assert.Equal("faulty", Assert.Single(Errors));
        state.SetAnimation(0, "turn", false);
        Assert.Contains("start turn", heard);
    }

    [Fact]
    public void AnimationsWithoutALengthNeverPoisonTheTime()
    {
        state.SetAnimation(0, "pose", true);
        Play(0, 0.1f, 0.1f);
        // A loop over a length of 0 must not divide by it, so the animation time stays at 0 and
        // the pose is shown as it is.
        Assert.Equal((0f, 20f), (state.GetCurrent(0)!.AnimationTime, Arm.rotation));
        Assert.Equal(0, state.AddAnimation(0, "turn", false, 0).Delay);
        Play(0.1f, 0.1f);
        Assert.Equal("turn", state.GetCurrent(0)!.Animation.Name);
        // A sum with one NaN in it is NaN, so this covers the track time and the rotation
        // together.
        Assert.False(float.IsNaN(state.GetCurrent(0)!.TrackTime + Arm.rotation));
    }

    [Fact]
    public void AnUnknownAnimationIsAnErrorAndToldOnceWithTheSkeletonsName()
    {
        state.SetAnimation(0, "turn", false);
        // Each of the three calls throws, but the log gets one line, so code that asks in every
        // frame does not flood it. The animation that was playing goes on.
        for (var i = 0; i < 3; i++)
            Assert.StartsWith("Animation not found: fly", Assert.Throws<ArgumentException>(() => state.SetAnimation(0, "fly", false)).Message);
        Assert.Equal("The skeleton \"written\" has no animation \"fly\"", Assert.Single(Errors));
        Assert.Equal("turn", state.GetCurrent(0)!.Animation.Name);
    }

    [Fact]
    public void OnlyTheStatesOwnCompletionHandlersAreReset()
    {
        var own = 0;
        state.SetAnimation(0, "pose", false).Complete += _ => own++;
        state.ResetComplete();
        Play(0);
        // The handler on the entry has run, while the completion is missing from the text because
        // the state's own handler was removed.
        Assert.Equal((1, "start pose, "), (own, heard));
    }

    /// <summary>
    /// Runs one frame for each delta, Update before Apply. A delta of 0 is useful as a first frame:
    /// it shows the animation at its start and reports what lies at time 0.
    /// </summary>
    private void Play(params float[] deltas)
    {
        foreach (var delta in deltas)
        {
            state.Update(delta);
            state.Apply(skeleton);
        }
    }
}
