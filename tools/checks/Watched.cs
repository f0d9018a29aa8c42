namespace Velvet.Tools.Checks;

/// <summary>Work whose complaints are faults: everything that the log hears meanwhile, and an error that ends it.</summary>
internal static class Watched
{
    public static List<Fault> Run(string name, Action work)
    {
        var faults = new List<Fault>();
        Log.Written += Note;
        try
        {
            work();
        }
        catch (Exception error)
        {
            faults.Add(new(name, error.Message));
        }
        Log.Written -= Note;
        return [.. faults.Distinct()];

        void Note(string text, string stack, LogKind kind)
        {
            if (kind != LogKind.Log) faults.Add(new(name, text));
        }
    }
}
