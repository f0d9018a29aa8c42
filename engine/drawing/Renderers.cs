namespace VelvetEngine;

/// <summary>All renderers of the world, in the order in which they entered it.</summary>
internal static class Renderers
{
    public static Listing<Renderer> All => Roll<Renderer>.Typed.Items;
}
