/*
 * Turns the record of one animation into timelines and a duration. Slot, bone, constraint, deform,
 * draw order and event tracks are read in the order of the file, and each track that has keys adds
 * one timeline to a shared list. Tracks with curves go through the generic Read, which takes one
 * function to make the timeline and one to set a key; attachment, draw order and event tracks have
 * no curves and fill their frames themselves. Tracks point at slots, bones, constraints, skins and
 * events by place, so all of those must have been read, and linked meshes joined to their parents,
 * before an animation is.
 */
using System.IO;

namespace MySkel;

/// <summary>Animations and their keys.</summary>
public sealed partial class SkeletonReader
{
    private Animation ReadAnimation(string name, RecordSource record)
    {
        var timelines = new ExposedList<Timeline>();
        // The group gives places, not names. They fit the lists in data because names and data are
        // added in step.
        foreach (var (slot, tracks) in record.Group("slots", slots)) ReadSlotTracks(slot, tracks, timelines);
        foreach (var (bone, tracks) in record.Group("bones", bones)) ReadBoneTracks(bone, tracks, timelines);
        // The track is itself the list of keys, hence the empty field name. The bend flag becomes
        // a factor of 1 or -1.
        foreach (var (constraint, track) in record.Group("ik", ik))
            Read(track.List(""), timelines, count => new IkConstraintTimelineN(count) { IkConstraintIndex = constraint },
                static (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("mix", 1), key.Flag("bendPositive", true) ? 1 : -1));
        foreach (var (constraint, track) in record.Group("transform", transforms))
            Read(track.List(""), timelines, count => new TransformConstraintTimelineN(count) { TransformConstraintIndex = constraint },
                static (timeline, i, time, key) =>
                    timeline.SetFrame(i, time, key.Real("rotateMix", 1), key.Real("translateMix", 1), key.Real("scaleMix", 1), key.Real("shearMix", 1)));
        foreach (var (constraint, tracks) in record.Group("paths", paths)) ReadPathTracks(constraint, tracks, timelines);
        foreach (var (skin, meshSlots) in record.Group("deform", skins))
            foreach (var (slot, meshes) in meshSlots.Group("", slots))
                foreach (var (mesh, track) in meshes.Group("")) ReadDeform(data.skins.Items[skin], slot, mesh, track, timelines);
        ReadDrawOrder(record.List("drawOrder"), timelines);
        ReadEvents(record.List("events"), timelines);

        // An animation lasts until the latest of its timelines' last keys, and 0 without
        // timelines. Only last keys are looked at, so this relies on keys that rise in time.
        var duration = 0f;
        foreach (var timeline in timelines) duration = MathF.Max(duration, LastTime(timeline));
        return new(name, timelines, duration);
    }

    private static void ReadSlotTracks(int slot, RecordSource tracks, ExposedList<Timeline> timelines)
    {
        var keys = tracks.List("attachment");
        if (keys.Length > 0)
        {
            var timeline = new AttachmentTimeline(keys.Length) { SlotIndex = slot };
            // Time is read before the name, as the binary form needs it. A key without a name
            // passes null on.
            for (var i = 0; i < keys.Length; i++) timeline.SetFrame(i, keys[i].Real("time", 0), keys[i].Text("name"));
            timelines.Add(timeline);
        }
        Read(tracks.List("color"), timelines, count => new ColorTimelineN(count) { SlotIndex = slot }, static (timeline, i, time, key) =>
        {
            var (r, g, b, a) = key.Color();
            timeline.SetFrame(i, time, r, g, b, a);
        });
    }

    /// <summary>
    /// Only translations are lengths and take the scale; angles, scale factors and shears stay as
    /// they are. A missing scale is 1, where the other values are 0.
    /// </summary>
    private void ReadBoneTracks(int bone, RecordSource tracks, ExposedList<Timeline> timelines)
    {
        Read(tracks.List("rotate"), timelines, count => new RotateTimelineN(count) { BoneIndex = bone },
            static (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("angle", 0)));
        Read(tracks.List("translate"), timelines, count => new TranslateTimelineN(count) { BoneIndex = bone },
            (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("x", 0) * scale, key.Real("y", 0) * scale));
        Read(tracks.List("scale"), timelines, count => new ScaleTimelineN(count) { BoneIndex = bone },
            static (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("x", 1), key.Real("y", 1)));
        Read(tracks.List("shear"), timelines, count => new ShearTimelineN(count) { BoneIndex = bone },
            static (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("x", 0), key.Real("y", 0)));
    }

    private void ReadPathTracks(int constraint, RecordSource tracks, ExposedList<Timeline> timelines)
    {
        var path = data.pathConstraints.Items[constraint];
        // The factors follow from the modes of the constraint itself, so that keys are scaled just
        // as its own position and spacing were.
        var (positionScale, spacingScale) = (PositionScale(path), SpacingScale(path));
        Read(tracks.List("position"), timelines, count => new PathConstraintPositionTimelineN(count) { PathConstraintIndex = constraint },
            (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("position", 0) * positionScale));
        Read(tracks.List("spacing"), timelines, count => new PathConstraintSpacingTimelineN(count) { PathConstraintIndex = constraint },
            (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("spacing", 0) * spacingScale));
        Read(tracks.List("mix"), timelines, count => new PathConstraintMixTimelineN(count) { PathConstraintIndex = constraint },
            static (timeline, i, time, key) => timeline.SetFrame(i, time, key.Real("rotateMix", 1), key.Real("translateMix", 1)));
    }

    private void ReadDeform(Skin skin, int slot, string mesh, RecordSource track, ExposedList<Timeline> timelines)
    {
        // A missing attachment and one without vertices both end as null here and are refused.
        var attachment = skin.GetAttachment(slot, mesh) as VertexAttachment
            ?? throw new InvalidDataException($"Keys move the mesh \"{mesh}\", which the skin \"{skin.name}\" does not have");
        var weighted = attachment.bones is not null;
        // A weighted attachment holds x, y and weight for each bone of a corner, but keys move
        // only x and y: 12 numbers there make 8 here.
        var count = weighted ? attachment.vertices.Length / 3 * 2 : attachment.vertices.Length;
        Read(track.List(""), timelines, keys => new DeformTimelineN(keys, attachment) { SlotIndex = slot }, (timeline, i, time, key) =>
        {
            var corners = new float[count];
            // A key lists only the stretch of numbers that changes; the rest stay 0. With offset 4
            // and two numbers, only places 4 and 5 are filled. A stretch that runs past the end
            // makes CopyTo throw.
            var offset = key.Count("offset", 0);
            Scaled(key.Reals("vertices")).CopyTo(corners, offset);
            // Without weights a frame holds finished places, so the attachment's own, already
            // scaled, are added. With weights it keeps the bare offsets. A linked mesh has no
            // vertices from its own record, which is one reason why LinkMeshes must run first.
            if (!weighted)
                for (var corner = 0; corner < count; corner++) corners[corner] += attachment.vertices[corner];
            timeline.SetFrame(i, time, corners);
        });
    }

    private void ReadDrawOrder(RecordSource[] keys, ExposedList<Timeline> timelines)
    {
        if (keys.Length == 0) return;
        var timeline = new DrawOrderTimeline(keys.Length);
        for (var i = 0; i < keys.Length; i++)
        {
            var time = keys[i].Real("time", 0);
            // The slot must be read before its offset, as they lie in this order in the binary
            // form.
            var moves = Array.ConvertAll(keys[i].List("offsets"), move => (move.Index("slot", slots), move.Signed("offset", 0)));
            // A key that moves nothing gives null in place of an order.
            timeline.SetFrame(i, time, moves.Length == 0 ? null : Order(moves));
        }
        timelines.Add(timeline);
    }

    /// <summary>Puts the moved slots where they belong and fills the places left with the others, in their order.</summary>
    private int[] Order((int Slot, int Offset)[] moves)
    {
        // Indexed by drawing place, with the slot as value; -1 marks a place that is still free.
        // Of four slots, moving slot 0 by 2 gives 1, 2, 0, 3.
        var order = new int[data.slots.Count];
        Array.Fill(order, -1);
        var moved = new bool[order.Length];
        foreach (var (slot, offset) in moves)
        {
            var place = slot + offset;
            // The cast makes negative places fail the same test as those past the end. Two slots
            // at one place, or one slot moved twice, are refused too; the filling below needs
            // that.
            if ((uint)place >= order.Length || order[place] >= 0 || moved[slot])
                throw new InvalidDataException($"The slot \"{data.slots.Items[slot].name}\" cannot be drawn at place {place}");
            order[place] = slot;
            moved[slot] = true;
        }
        // There are as many unmoved slots as free places, so the search for the next one cannot
        // run off the end.
        var next = 0;
        for (var place = 0; place < order.Length; place++)
        {
            if (order[place] >= 0) continue;
            while (moved[next]) next++;
            order[place] = next++;
        }
        return order;
    }

    private void ReadEvents(RecordSource[] keys, ExposedList<Timeline> timelines)
    {
        if (keys.Length == 0) return;
        var timeline = new EventTimeline(keys.Length);
        for (var i = 0; i < keys.Length; i++)
        {
            var time = keys[i].Real("time", 0);
            // What a key leaves out comes from the event's own values. In the binary form this
            // happens for the text only, as its numbers are always there.
            var own = data.events.Items[keys[i].Index("name", events)];
            timeline.SetFrame(i, new(time, own)
            {
                intValue = keys[i].Signed("int", own.intValue),
                floatValue = keys[i].Real("float", own.floatValue),
                stringValue = keys[i].Text("string") ?? own.stringValue,
            });
        }
        timelines.Add(timeline);
    }

    /// <summary>Reads a track with curves; a track without keys is none.</summary>
    private static void Read<T>(
        RecordSource[] keys, ExposedList<Timeline> timelines, Func<int, T> make, Action<T, int, float, RecordSource> set) where T : CurveTimeline_N
    {
        // No timeline is added without keys, so LastTime can count on at least one frame.
        if (keys.Length == 0) return;
        var timeline = make(keys.Length);
        for (var i = 0; i < keys.Length; i++)
        {
            set(timeline, i, keys[i].Real("time", 0), keys[i]);
            // The last key leads to no other and has no curve in the binary form. Asking for one
            // would take bytes of whatever comes next.
            if (i == keys.Length - 1) continue;
            switch (keys[i].Curve())
            {
                // Null leaves the timeline as it was made, which is a straight line to the next
                // key.
                case null: break;
                case [var cx1, var cy1, var cx2, var cy2]: timeline.SetCurve(i, cx1, cy1, cx2, cy2); break;
                case []: timeline.SetStepped(i); break;
                default: throw new InvalidDataException("A curve has four numbers");
            }
        }
        timelines.Add(timeline);
    }

    /// <summary>
    /// Frames of curve timelines lie in one array with the time first in each, so the last time
    /// stands one frame's length from the end: 3 frames of 5 values make 15 numbers, and the time
    /// is at 10.
    /// </summary>
    private static float LastTime(Timeline timeline) => timeline switch
    {
        CurveTimeline_N curve => curve.Frames[^(curve.Frames.Length / curve.FrameCount)],
        AttachmentTimeline shown => shown.Frames[^1],
        DrawOrderTimeline order => order.Frames[^1],
        EventTimeline told => told.Frames[^1],
        _ => 0,
    };
}
