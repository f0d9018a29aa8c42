using Velvet.Assets;

namespace Velvet.Ui;

/// <summary>Flies objects along named curves, from the board to the bars above it.</summary>
public sealed class AnimCurveManager : Component
{
    private readonly Dictionary<string, AnimCurveTemplate> animCurves = [];

    static AnimCurveManager() => World.OnReset(() => current = null);

    public static AnimCurveManager? current { get; private set; }

    public bool Has(string curveName) => animCurves.ContainsKey(curveName);

    /// <summary>Starts a flight; without a curve of that name the object stays where it is.</summary>
    public void CurveFlyTo(AnimCurveInfo info, string curveName)
    {
        if (animCurves.TryGetValue(curveName, out var curve)) curve.AddInfo(info);
        else JxDebug.LogError("cantFind " + curveName);
    }

    protected override void OnCreate()
    {
        current = this;
        foreach (var name in CurveTemplates.Flights)
        {
            if (AssetUtility.InstantiatePrefab("Popup/" + name) is not { } curve) continue;
            Owner.Add(curve);
            animCurves[name] = curve.Get<AnimCurveTemplate>()!;
        }
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(current, this)) current = null;
    }
}
