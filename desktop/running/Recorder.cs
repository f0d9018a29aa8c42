using System;
using System.IO;
using VelvetEngine;

namespace Velvet.Desktop.Running;

/// <summary>Writes down every event of pointer and keys with the step before which it happened.</summary>
internal sealed class Recorder : IDisposable
{
    private readonly StreamWriter file;

    public Recorder(string path)
    {
        file = new StreamWriter(path) { AutoFlush = true };
        file.WriteLine($"# ./play --seed {RandomSource.Seed} --input {Path.GetFileName(path)}");
        Pointer.Heard += Write;
    }

    public void Dispose()
    {
        Pointer.Heard -= Write;
        file.Dispose();
    }

    private void Write(InputEvent happened) => file.WriteLine(Recording.Write(Clock.Step, happened));
}
