namespace Velvet.Assets;

/// <summary>What one file of a save will hold, with marks of its content before and after.</summary>
internal sealed class PendingFile
{
    public string before = "";
    public string after = "";
    public byte[] content = [];
}
