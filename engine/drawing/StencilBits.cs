namespace VelvetEngine;

/// <summary>Who uses which bits of the stencil, so that masks of one kind leave those of the others alone.</summary>
internal static class StencilBits
{
    /// <summary>The windows and holes of boards, values 0 to 31.</summary>
    public const byte Boards = 0b0001_1111;

    public const byte SpriteMasks = 0b0010_0000;

    /// <summary>The outermost mask of a canvas; those inside it use the bits below.</summary>
    public const byte OuterCanvasMask = 0b1000_0000;
}
