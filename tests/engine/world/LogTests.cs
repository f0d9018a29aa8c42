/*
 * Checks that a log message still reaches its listeners when the error output throws on writing.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class LogTests
{
    /// <summary>The output may go to a file on a disk that is full.</summary>
    [Fact]
    public void WhatCannotBeLoggedIsLeftOut()
    {
        var (output, heard) = (Console.Error, "");
        Log.Written += Note;
        // Flushing at each write makes the stream fail inside Log.Error itself; otherwise the text
        // would wait in the writer's buffer and the failure would not occur there.
        Console.SetError(new StreamWriter(new FullDisk()) { AutoFlush = true });
        try
        {
            Log.Error("No room");
        }
        finally
        {
            Console.SetError(output);
            Log.Written -= Note;
        }
        Assert.Equal("No room", heard);

        void Note(string message, string stack, LogKind kind) => heard += message;
    }

    private sealed class FullDisk : MemoryStream
    {
        public override void Write(ReadOnlySpan<byte> buffer) => throw new IOException("No space left on device");
        public override void Write(byte[] buffer, int offset, int count) => throw new IOException("No space left on device");
    }
}
