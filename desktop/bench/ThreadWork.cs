using System.Runtime;

namespace Velvet.Desktop.Bench;

/// <summary>What the calling thread has done so far; the difference of two tells what a frame was made of.</summary>
internal readonly record struct ThreadWork(double Seconds, long Methods, long Bytes, int Collections)
{
    public static ThreadWork Now => new(
        ThreadTime.Now, JitInfo.GetCompiledMethodCount(currentThread: true), GC.GetAllocatedBytesForCurrentThread(), GC.CollectionCount(0));

    public static ThreadWork operator -(ThreadWork now, ThreadWork before) =>
        new(now.Seconds - before.Seconds, now.Methods - before.Methods, now.Bytes - before.Bytes, now.Collections - before.Collections);

    public override string ToString() => FormattableString.Invariant(
        $"{Seconds * 1000:0} ms, {Methods} methods compiled, {Bytes / 1e6:0.0} MB allocated, {Collections} collections");
}
