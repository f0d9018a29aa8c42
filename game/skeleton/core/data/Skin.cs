namespace MySkel;

/// <summary>A look of a skeleton: what its slots show under which names.</summary>
public sealed class Skin(string name)
{
    private readonly Dictionary<(int Slot, string Name), Attachment> attachments = [];

    public readonly string name = name;

    public string Name => name;

    /// <summary>All attachments with the slot and the name under which they are found.</summary>
    public IReadOnlyDictionary<(int Slot, string Name), Attachment> Attachments => attachments;

    /// <summary>Adds an attachment; a later one of the same slot and name takes its place.</summary>
    public void AddAttachment(int slotIndex, string name, Attachment attachment) => attachments[(slotIndex, name)] = attachment;

    public Attachment? GetAttachment(int slotIndex, string name) => attachments.GetValueOrDefault((slotIndex, name));

    public void Clear() => attachments.Clear();

    /// <summary>Takes over everything that another skin shows.</summary>
    public void AddSkin(Skin other)
    {
        foreach (var ((slot, key), attachment) in other.attachments) AddAttachment(slot, key, attachment);
    }
}
