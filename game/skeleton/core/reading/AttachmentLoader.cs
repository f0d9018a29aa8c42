using System.IO;

namespace MySkel;

/// <summary>Finds the pictures of a skeleton's attachments in its atlases.</summary>
public sealed class AttachmentLoader(params IReadOnlyList<Atlas> atlases)
{
    public AtlasRegion FindRegion(string path)
    {
        foreach (var atlas in atlases)
            if (atlas.FindRegion(path) is { } region) return region;
        throw new InvalidDataException($"No atlas has the picture \"{path}\"");
    }
}
