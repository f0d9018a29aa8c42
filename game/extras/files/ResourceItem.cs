namespace Velvet.Extras;

/// <summary>What a file becomes.</summary>
public enum ResourceType { Text, Json, Bin, Texture, Prefab }

/// <summary>A file to load, and the name under which its content is kept.</summary>
public sealed record ResourceItem(string name, ResourceType type, string url, bool isEncrypted);
