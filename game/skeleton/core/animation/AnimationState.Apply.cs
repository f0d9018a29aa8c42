/*
 * Applies the tracks from the lowest up, and for each current entry first the chain it fades from,
 * so that later results mix over earlier ones. Timelines put their events into one shared list,
 * which QueueEvents has to pass on before Finish empties it for the next entry. Finish notes how
 * far an entry was applied; the next Update makes that the start of the next span, so a second
 * Apply without an Update covers the same span again. Queued events reach their handlers after the
 * last track.
 */
namespace MySkel;

/// <summary>How the tracks make a pose.</summary>
public sealed partial class AnimationState
{
    /// <summary>Poses a skeleton as the tracks are now, and tells what happened since the last time.</summary>
    public void Apply(Skeleton skeleton)
    {
        SkeletonData.ThrowIfNull(skeleton, nameof(skeleton));
        // Has to come before the loop, which reads the timelinesFirst lists that this fills.
        if (animationsChanged) AnimationsChanged();
        for (int i = 0, count = tracks.Count; i < count; i++)
            if (GetCurrent(i) is { delay: <= 0 } current) Apply(current, skeleton);
        queue.Drain();
    }

    private void Apply(TrackEntry current, Skeleton skeleton)
    {
        var mix = current.alpha;
        // An entry past its trackEnd is still applied, with a mix of 0: a rotation flagged in
        // timelinesFirst thereby returns to the bone's set-up angle.
        if (current.mixingFrom is { } from) mix *= ApplyMixingFrom(current, from, skeleton);
        else if (current.trackTime >= current.trackEnd) mix = 0;

        var (last, time) = (current.animationLast, current.AnimationTime);
        var timelines = current.animation.timelines;
        if (mix == 1)
        {
            // At full mix nothing from below shows through, so setupPose is true whatever
            // timelinesFirst says.
            for (var i = 0; i < timelines.Count; i++) timelines.Items[i].Apply(skeleton, last, time, events, 1, true, false);
        }
        else
        {
            var firstFrame = BeginRotations(current, timelines.Count);
            for (var i = 0; i < timelines.Count; i++)
            {
                var setupPose = current.timelinesFirst.Items[i];
                if (timelines.Items[i] is RotateTimelineN rotate)
                    ApplyRotateTimeline(rotate, skeleton, time, mix, setupPose, current.timelinesRotation.Items, i * 2, firstFrame);
                else timelines.Items[i].Apply(skeleton, last, time, events, mix, setupPose, false);
            }
        }
        QueueEvents(current, time);
        Finish(current, time);
    }

    /// <summary>Applies what an entry fades from, and tells how far the fade has come.</summary>
    private float ApplyMixingFrom(TrackEntry entry, TrackEntry from, Skeleton skeleton)
    {
        // The oldest entry goes first; its share is not needed here, as each level weighs only its
        // own pair.
        if (from.mixingFrom is { } older) ApplyMixingFrom(from, older, skeleton);
        var mix = entry.mixDuration == 0 ? 1 : MathF.Min(entry.mixTime / entry.mixDuration, 1);
        // With the threshold of 0 that NewTrackEntry sets, no mix from 0 up is below it, so a
        // fading entry's events go unheard.
        var heard = mix < from.eventThreshold ? events : null;
        var (attachments, drawOrder) = (mix < from.attachmentThreshold, mix < from.drawOrderThreshold);
        var (last, time) = (from.animationLast, from.AnimationTime);
        // With 0.1 of 0.4 seconds gone, mix is 0.25 and the old entry keeps 0.75 of its alpha,
        // lessened by mixAlpha if its own fade-in was cut short.
        var alpha = from.alpha * entry.mixAlpha * (1 - mix);

        var timelines = from.animation.timelines;
        var firstFrame = BeginRotations(from, timelines.Count);
        for (var i = 0; i < timelines.Count; i++)
        {
            var setupPose = from.timelinesFirst.Items[i];
            switch (timelines.Items[i])
            {
                case RotateTimelineN rotate:
                    ApplyRotateTimeline(rotate, skeleton, time, alpha, setupPose, from.timelinesRotation.Items, i * 2, firstFrame);
                    break;
                // These switch rather than blend, so past the threshold they are left out, unless
                // they are the lowest writer and have to start from the set-up pose.
                case AttachmentTimeline when !setupPose && !attachments:
                case DrawOrderTimeline when !setupPose && !drawOrder:
                    break;
                case var timeline:
                    timeline.Apply(skeleton, last, time, heard, alpha, setupPose, true);
                    break;
            }
        }
        if (entry.mixDuration > 0) QueueEvents(from, time);
        Finish(from, time);
        return mix;
    }

    /// <summary>Makes room for the turns of a fade; true when it only begins.</summary>
    private static bool BeginRotations(TrackEntry entry, int timelineCount)
    {
        // A filled list means that the fade is under way. SetCurrent empties it when the entry
        // starts to fade out, so the turns are then measured afresh.
        if (entry.timelinesRotation.Count > 0) return false;
        // Each timeline has two places: the total turn at i * 2 and the last difference after it.
        entry.timelinesRotation.Resize(timelineCount * 2);
        Array.Clear(entry.timelinesRotation.Items);
        return true;
    }

    private void Finish(TrackEntry entry, float time)
    {
        events.Clear(false);
        // SetAnimation also relies on nextTrackLast to see whether an entry was ever applied.
        entry.nextAnimationLast = time;
        entry.nextTrackLast = entry.trackTime;
    }

    /// <summary>Mixes a rotation in so that it keeps the way round on which it began, even when the difference passes 180 degrees.</summary>
    private static void ApplyRotateTimeline(
        RotateTimelineN timeline, Skeleton skeleton, float time, float alpha, bool setupPose, float[] rotations, int i, bool firstFrame)
    {
        if (firstFrame) rotations[i] = 0;
        if (alpha == 1)
        {
            timeline.Apply(skeleton, 0, time, null, 1, setupPose, false);
            return;
        }
        var bone = skeleton.bones.Items[timeline.BoneIndex];
        if (time < timeline.Frames[0])
        {
            if (setupPose) bone.rotation = bone.data.rotation;
            return;
        }

        var frame = timeline.Find(time);
        var wanted = bone.data.rotation + timeline.TurnAt(frame);
        if (!frame.IsLast) wanted = MathUtils.WrapDegrees(wanted);
        var start = setupPose ? bone.data.rotation : bone.rotation;
        var difference = wanted - start;
        var total = rotations[i];
        if (difference != 0)
        {
            // The shortest way, which may point against the turn so far.
            difference = MathUtils.WrapDegrees(difference);
            var (lastTotal, lastDifference) = firstFrame ? (0, difference) : (rotations[i], rotations[i + 1]);
            var (forward, direction) = (difference > 0, lastTotal >= 0);
            // A change of sign after a small difference went through 0; after one above 90 it went
            // through 180, and the old direction must hold.
            var passedZero = MathF.Sign(lastDifference) != MathF.Sign(difference) && MathF.Abs(lastDifference) <= 90;
            if (passedZero)
            {
                // From a total of 350 (difference -10) to a difference of 10, this makes 710,
                // whose whole turns are 360, and the total becomes 370.
                if (MathF.Abs(lastTotal) > 180) lastTotal += 360 * MathF.Sign(lastTotal);
                direction = forward;
            }
            total = difference + lastTotal - lastTotal % 360;
            // From a total of 170 to a difference of -170, the sum is -170 and this makes it 190,
            // so the bone does not swing back.
            if (direction != forward) total += 360 * MathF.Sign(lastTotal);
            rotations[i] = total;
        }
        rotations[i + 1] = difference;
        bone.rotation = MathUtils.WrapDegrees(start + total * alpha);
    }

    /// <summary>Queues the entry's events up to the end of a loop, its completion, and those after it.</summary>
    private void QueueEvents(TrackEntry entry, float animationTime)
    {
        var (start, end) = (entry.animationStart, entry.animationEnd);
        var lastWrapped = MathUtils.Remainder(entry.trackLast, entry.Length);
        // For a length of 1 and a step from 0.9 to 1.1, an event at 0.95 is queued first, then the
        // completion, then an event at 0.05.
        var i = 0;
        for (; i < events.Count && events.Items[i].time >= lastWrapped; i++)
            if (events.Items[i].time <= end) queue.Event(entry, events.Items[i]);

        // A loop completes when the remainder falls, here from 0.9 to 0.1; without a loop, only
        // the step that reaches the end counts.
        var completes = entry.loop
            ? lastWrapped > MathUtils.Remainder(entry.trackTime, entry.Length)
            : animationTime >= end && entry.animationLast < end;
        if (completes) queue.Complete(entry);

        for (; i < events.Count; i++)
            if (events.Items[i].time >= start) queue.Event(entry, events.Items[i]);
    }

    /// <summary>
    /// Finds for each property the lowest entry that writes it: that one starts from the set-up pose, the others from its result.
    /// An entry that still waits writes nothing.
    /// </summary>
    private void AnimationsChanged()
    {
        animationsChanged = false;
        propertyIDs.Clear();
        // Goes in the order of Apply, since the first to claim a property counts as its lowest
        // writer.
        for (var i = 0; i < tracks.Count; i++)
            if (tracks.Items[i] is { delay: <= 0 } entry) CheckTimelinesFirst(entry);
    }

    private void CheckTimelinesFirst(TrackEntry entry)
    {
        if (entry.mixingFrom is not null) CheckTimelinesFirst(entry.mixingFrom);
        var timelines = entry.animation.timelines;
        entry.timelinesFirst.Resize(timelines.Count);
        // Several timelines of one animation can share a property, such as the meshes of one slot.
        var lowest = propertyIDs.Count == 0;
        // Add has to stand on the left: on the right it would be skipped while lowest is true, and
        // higher entries would wrongly count as first.
        for (var i = 0; i < timelines.Count; i++) entry.timelinesFirst.Items[i] = propertyIDs.Add(timelines.Items[i].PropertyId) || lowest;
    }
}
