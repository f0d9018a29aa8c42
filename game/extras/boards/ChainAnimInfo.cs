namespace Velvet.Extras;

/// <summary>What a chain shows on its way from a lock.</summary>
public readonly record struct ChainAnimInfo(Vector2 direction, bool breakAnim);
