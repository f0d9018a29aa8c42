using Velvet.Tools.Build;

namespace Velvet.Tools.Checks;

/// <summary>What a check has found to be without a fault is not looked at again, as long as it and the code that looked are the same.</summary>
public static class Faultless
{
    /// <summary>The faults that a check finds, or none at once when nothing has changed since it found none.</summary>
    public static IReadOnlyCollection<Fault> Run(ICheck check)
    {
        var (known, name, stamp) = (Stamps.Load("checks"), check.GetType().Name, StampOf(check));
        if (known.IsCurrent(name, stamp)) return [];
        Fault[] faults = [.. check.Run()];
        if (faults.Length > 0) return faults;
        known.Set(name, stamp, []);
        known.Save();
        return [];
    }

    /// <summary>Sources may have changed since this program was built, so that its code is told by what was compiled.</summary>
    private static string StampOf(ICheck check) =>
        string.Join(' ', [Stamps.Of(check.Inputs), .. check.Code.Prepend(check.GetType().Assembly).Select(static code => code.ManifestModule.ModuleVersionId)]);
}
