namespace VelvetEngine;

/// <summary>
/// Shows named states on its object and what is below it. Triggers stay set until a change uses them, flags until they are switched off.
/// Switched off, it goes back to its first states; what is played meanwhile begins when it is switched on.
/// </summary>
public sealed class Animator : Animated
{
    private readonly HashSet<string> triggers = [];
    private readonly HashSet<string> used = [];
    private readonly HashSet<string> flags = [];
    private AnimatorStates? states;
    private LayerRun[] layers = [];

    /// <summary>What it can show; a new set begins with its first states.</summary>
    public AnimatorStates? States
    {
        get => states;
        set
        {
            if (ReferenceEquals(states, value)) return;
            states = value;
            layers = [];
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Plays a state from its start, on one layer or on all that have it.</summary>
    public void Play(string state, int layer = -1)
    {
        var found = false;
        for (var i = 0; i < Layers.Length; i++)
        {
            if (layer >= 0 && i != layer || Layers[i].Layer.Find(state) is not { } known) continue;
            Layers[i].Enter(known, 0);
            found = true;
        }
        if (!found) Log.Warning($"\"{Owner}\" has no state \"{state}\"");
    }

    /// <summary>Plays the present state of a layer from its start.</summary>
    public void Restart(int layer = 0)
    {
        if (StateOf(layer) is { } state) Layers[layer].Enter(state, 0);
    }

    public void SetTrigger(string name) => triggers.Add(name);
    public void ResetTrigger(string name) => triggers.Remove(name);
    public bool GetFlag(string name) => flags.Contains(name);

    public void SetFlag(string name, bool on)
    {
        if (on) flags.Add(name);
        else flags.Remove(name);
    }

    /// <summary>The number of a layer; -1 for an unknown name.</summary>
    public int FindLayer(string name) => Array.FindIndex(Layers, layer => layer.Layer.Name == name);

    /// <summary>The shown state; during a change the one that it comes from.</summary>
    public AnimatorState? StateOf(int layer = 0) => layer < Layers.Length ? Layers[layer].State : null;

    /// <summary>The state that a running change leads to.</summary>
    public AnimatorState? NextStateOf(int layer = 0) => layer < Layers.Length ? Layers[layer].Next : null;

    public bool IsChanging(int layer = 0) => NextStateOf(layer) is not null;

    /// <summary>Moves on by some seconds; 0 shows at once what was asked for.</summary>
    public void Advance(float seconds)
    {
        foreach (var layer in Layers) layer.Advance(seconds * Speed);
        triggers.ExceptWith(used);
        used.Clear();
    }

    protected internal override void OnDisabled()
    {
        foreach (var layer in layers) layer.Reset();
        triggers.Clear();
    }

    private protected override void Animate(float seconds) => Advance(seconds);

    private LayerRun[] Layers
    {
        get
        {
            if (layers.Length > 0 || states is null) return layers;
            layers = new LayerRun[states.Layers.Count];
            for (var i = 0; i < layers.Length; i++) layers[i] = new(this, states.Layers[i], i);
            return layers;
        }
    }

    /// <summary>Triggers stay for the other layers until all have looked.</summary>
    internal bool Allows(AnimatorChange change)
    {
        if (change.When is not { } name) return true;
        if (change.WhenOff) return !flags.Contains(name);
        if (!triggers.Contains(name)) return flags.Contains(name);
        used.Add(name);
        return true;
    }

    internal bool IsTriggered(AnimatorChange change) => change.When is { } name && triggers.Contains(name);
}
