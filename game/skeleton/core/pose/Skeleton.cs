namespace MySkel;

/// <summary>A skeleton in a pose of its own: what animations write into and meshes are built from.</summary>
public sealed partial class Skeleton
{
    public readonly SkeletonData data;
    public readonly ExposedList<Bone> bones;
    public readonly ExposedList<Slot> slots;

    /// <summary>The slots from back to front.</summary>
    public readonly ExposedList<Slot> drawOrder;
    public readonly ExposedList<IkConstraint> ikConstraints;
    public readonly ExposedList<TransformConstraint> transformConstraints;
    public readonly ExposedList<PathConstraint> pathConstraints;
    public Skin? skin;

    /// <summary>The tint of the whole skeleton.</summary>
    public float r = 1, g = 1, b = 1, a = 1;
    public float time;
    public bool flipX, flipY;
    public float x, y;

    public Skeleton(SkeletonData data)
    {
        SkeletonData.ThrowIfNull(data, nameof(data));
        this.data = data;
        bones = new(data.bones.Count);
        foreach (var bone in data.bones) AddBone(bone);
        slots = new(data.slots.Count);
        drawOrder = new(data.slots.Count);
        foreach (var slot in data.slots) slots.Add(new(slot, bones.Items[slot.boneData.index]));
        ikConstraints = new(data.ikConstraints.Count);
        foreach (var constraint in data.ikConstraints) ikConstraints.Add(new(constraint, this));
        transformConstraints = new(data.transformConstraints.Count);
        foreach (var constraint in data.transformConstraints) transformConstraints.Add(new(constraint, this));
        pathConstraints = new(data.pathConstraints.Count);
        foreach (var constraint in data.pathConstraints) pathConstraints.Add(new(constraint, this));
        ResetDrawOrder();
        SortUpdates();
        UpdateWorldTransform();
    }

    public SkeletonData Data => data;
    public Skin? Skin { get => skin; set => SetSkin(value); }

    /// <summary>Advances the time by which slots know how long they have shown something.</summary>
    public void Update(float delta) => time += delta;

    /// <summary>Places all bones by their local transforms and lets the constraints act.</summary>
    public void UpdateWorldTransform()
    {
        for (var i = 0; i < updateCacheReset.Count; i++) updateCacheReset.Items[i].ResetApplied();
        for (var i = 0; i < updateCache.Count; i++) updateCache.Items[i].Update();
    }

    public void SetToSetupPose()
    {
        SetBonesToSetupPose();
        SetSlotsToSetupPose();
    }

    public void SetBonesToSetupPose()
    {
        for (var i = 0; i < bones.Count; i++) bones.Items[i].SetToSetupPose();
        for (var i = 0; i < ikConstraints.Count; i++) ikConstraints.Items[i].SetToSetupPose();
        for (var i = 0; i < transformConstraints.Count; i++) transformConstraints.Items[i].SetToSetupPose();
        for (var i = 0; i < pathConstraints.Count; i++) pathConstraints.Items[i].SetToSetupPose();
    }

    public void SetSlotsToSetupPose()
    {
        ResetDrawOrder();
        for (var i = 0; i < slots.Count; i++) slots.Items[i].SetToSetupPose();
    }

    /// <summary>Shows the skin of that name; an unknown name is an error.</summary>
    public void SetSkin(string skinName) =>
        SetSkin(data.FindSkin(skinName) ?? throw new ArgumentException($"Skin not found: {skinName}", nameof(skinName)));

    /// <summary>
    /// Changes the skin. What the old one showed gives way to what the new one has under the same names;
    /// a first skin shows the attachments of the set-up pose.
    /// </summary>
    public void SetSkin(Skin? newSkin)
    {
        if (newSkin is not null && skin is null) ShowSetup(newSkin);
        else if (newSkin is not null) Replace(skin!, newSkin);
        skin = newSkin;
    }

    /// <summary>Lets a slot show the attachment of that name; none empties it. Unknown names are errors.</summary>
    public void SetAttachment(string slotName, string? attachmentName)
    {
        var slot = FindSlot(slotName) ?? throw new ArgumentException($"Slot not found: {slotName}", nameof(slotName));
        slot.Attachment = attachmentName is null ? null : GetAttachment(slot.data.index, attachmentName)
            ?? throw new ArgumentException($"Attachment not found: {attachmentName}, for slot: {slotName}", nameof(attachmentName));
    }

    /// <summary>What a slot shows under a name in the skin, or else in the default skin.</summary>
    public Attachment? GetAttachment(int slotIndex, string attachmentName) =>
        skin?.GetAttachment(slotIndex, attachmentName) ?? data.defaultSkin?.GetAttachment(slotIndex, attachmentName);

    public Slot? FindSlot(string slotName)
    {
        SkeletonData.ThrowIfNull(slotName, nameof(slotName));
        for (var i = 0; i < slots.Count; i++)
            if (slots.Items[i].data.name == slotName) return slots.Items[i];
        return null;
    }

    public Bone? FindBone(string boneName)
    {
        SkeletonData.ThrowIfNull(boneName, nameof(boneName));
        for (var i = 0; i < bones.Count; i++)
            if (bones.Items[i].data.name == boneName) return bones.Items[i];
        return null;
    }

    /// <summary>This skeleton's own bones for those of the file.</summary>
    internal ExposedList<Bone> Pick(ExposedList<BoneData> wanted)
    {
        var found = new ExposedList<Bone>(wanted.Count);
        foreach (var bone in wanted) found.Add(bones.Items[bone.index]);
        return found;
    }

    /// <summary>Puts the slots back into the order of the file.</summary>
    internal void ResetDrawOrder()
    {
        drawOrder.Resize(slots.Count);
        Array.Copy(slots.Items, drawOrder.Items, slots.Count);
    }

    private void AddBone(BoneData boneData)
    {
        var parent = boneData.parent is null ? null : bones.Items[boneData.parent.index];
        var bone = new Bone(boneData, this, parent);
        parent?.children.Add(bone);
        bones.Add(bone);
    }

    private void ShowSetup(Skin newSkin)
    {
        for (var i = 0; i < slots.Count; i++)
        {
            var slot = slots.Items[i];
            if (slot.data.attachmentName is { } name && newSkin.GetAttachment(i, name) is { } attachment) slot.Attachment = attachment;
        }
    }

    private void Replace(Skin oldSkin, Skin newSkin)
    {
        foreach (var ((slotIndex, name), attachment) in oldSkin.Attachments)
        {
            var slot = slots.Items[slotIndex];
            if (ReferenceEquals(slot.Attachment, attachment) && newSkin.GetAttachment(slotIndex, name) is { } replacement) slot.Attachment = replacement;
        }
    }
}
