namespace MySkel;

/// <summary>A place in the drawing order of a skeleton, with what it shows at the moment.</summary>
public sealed class Slot
{
    public readonly SlotData data;
    public readonly Bone bone;
    public float r, g, b, a;

    /// <summary>The corners of a mesh as deform keys set them; empty when none did.</summary>
    public readonly ExposedList<float> attachmentVertices = new();

    private Attachment? attachment;
    private float attachmentTime;

    public Slot(SlotData data, Bone bone)
    {
        (this.data, this.bone) = (data, bone);
        SetToSetupPose();
    }

    public SlotData Data => data;
    public Bone Bone => bone;

    /// <summary>What the slot shows; none empties it.</summary>
    public Attachment? Attachment
    {
        get => attachment;
        set
        {
            if (ReferenceEquals(attachment, value)) return;
            attachment = value;
            attachmentTime = bone.skeleton.time;
            attachmentVertices.Clear(false);
        }
    }

    /// <summary>How long the slot has shown its attachment, in seconds.</summary>
    public float AttachmentTime => bone.skeleton.time - attachmentTime;

    public void SetToSetupPose()
    {
        (r, g, b, a) = (data.r, data.g, data.b, data.a);
        // Emptied first, so that an attachment that shows already begins anew.
        attachment = null;
        Attachment = data.attachmentName is null ? null : bone.skeleton.GetAttachment(data.index, data.attachmentName);
    }
}
