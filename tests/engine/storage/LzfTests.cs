/*
 * Compresses and restores data of no, one and many bytes, and expects damaged input to end in an
 * InvalidDataException.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class LzfTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(100_000)]
    public void WhatWasCompressedComesBack(int length)
    {
        // Equal bytes compress well, random ones hardly at all; the fixed seed repeats the same
        // bytes in each run.
        var same = Enumerable.Repeat((byte)'a', length).ToArray();
        var mixed = new byte[length];
        new Random(1).NextBytes(mixed);
        Assert.Equal(same, Lzf.Decompress(Lzf.Compress(same)));
        Assert.Equal(mixed, Lzf.Decompress(Lzf.Compress(mixed)));
    }

    [Fact]
    public void DamageIsTold() => Assert.Throws<InvalidDataException>(() => Lzf.Decompress([0xFF, 0xFF, 0xFF, 0xFF]));
}
