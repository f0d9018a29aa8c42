/*
 * Builds the list that UpdateWorldTransform runs through on each pass. SortUpdates needs the
 * bones, slots and constraints to exist already. It queues what each constraint reads, then the
 * constraint, and then unmarks the bones below those it moved, so that they are queued again after
 * it. A bone can therefore stand in the list more than once.
 */
namespace MySkel;

/// <summary>The order in which bones and constraints are worked out: each after all that moves it.</summary>
public sealed partial class Skeleton
{
    private readonly ExposedList<IUpdatable> updateCache = new();

    /// <summary>Bones whose applied transform a constraint reads before they are placed.</summary>
    private readonly ExposedList<Bone> updateCacheReset = new();

    private void SortUpdates()
    {
        // Expects orders that are distinct and run from 0 to count - 1; a number that no
        // constraint has queues nothing.
        var count = ikConstraints.Count + transformConstraints.Count + pathConstraints.Count;
        for (var order = 0; order < count; order++) SortConstraint(order);
        foreach (var bone in bones) Sort(bone);
    }

    private void SortConstraint(int order)
    {
        foreach (var constraint in ikConstraints)
        {
            if (constraint.Order != order) continue;
            Sort(constraint);
            return;
        }
        foreach (var constraint in transformConstraints)
        {
            if (constraint.Order != order) continue;
            Sort(constraint.target);
            SortConstrained(constraint, constraint.bones);
            return;
        }
        foreach (var constraint in pathConstraints)
        {
            if (constraint.Order != order) continue;
            SortPaths(constraint.target);
            SortConstrained(constraint, constraint.bones);
            return;
        }
    }

    private void Sort(Bone bone)
    {
        if (bone.sorted) return;
        // The parent goes first, because a bone is placed through its parent's matrix.
        if (bone.parent is not null) Sort(bone.parent);
        bone.sorted = true;
        updateCache.Add(bone);
    }

    private void Sort(IkConstraint constraint)
    {
        Sort(constraint.target);
        var parent = constraint.bones.Items[0];
        var last = constraint.bones.Items[constraint.bones.Count - 1];
        Sort(parent);
        // Asks the list and not the mark, since Unsort may have cleared the mark of a bone that is
        // placed earlier in the pass.
        if (constraint.bones.Count > 1 && !updateCache.Contains(last)) updateCacheReset.Add(last);
        updateCache.Add(constraint);
        Unsort(parent.children);
        // Marked again after Unsort, as another update from its local values would undo the
        // constraint; its own children stay unmarked.
        last.sorted = true;
    }

    private void SortConstrained(IUpdatable constraint, ExposedList<Bone> constrained)
    {
        foreach (var bone in constrained) Sort(bone);
        updateCache.Add(constraint);
        foreach (var bone in constrained) Unsort(bone.children);
        // Needs a loop of its own: when a parent and its child are both constrained, unmarking the
        // parent's children also clears the child.
        foreach (var bone in constrained) bone.sorted = true;
    }

    /// <summary>The bones of every path that a slot may come to show.</summary>
    private void SortPaths(Slot slot)
    {
        // The list is not rebuilt when the skin changes, so the paths of all skins in the data
        // count now.
        foreach (var each in data.skins)
            foreach (var ((index, _), attachment) in each.Attachments)
                if (index == slot.data.index) SortPath(attachment, slot.bone);
        SortPath(slot.Attachment, slot.bone);
    }

    private void SortPath(Attachment? attachment, Bone slotBone)
    {
        if (attachment is not PathAttachment path) return;
        if (path.bones is null)
        {
            Sort(slotBone);
            return;
        }
        // Holds runs of a count and that many bone indices: 2, 4, 7, 1, 3 means bones 4 and 7,
        // then bone 3.
        for (var i = 0; i < path.bones.Length; i += path.bones[i] + 1)
            for (var bone = 1; bone <= path.bones[i]; bone++) Sort(bones.Items[path.bones[i + bone]]);
    }

    private static void Unsort(ExposedList<Bone> children)
    {
        foreach (var bone in children)
        {
            if (bone.sorted) Unsort(bone.children);
            bone.sorted = false;
        }
    }
}
