namespace VelvetEngine;

/// <summary>Stands on what somebody wants who taps on: "Continue", "Collect", "Skip". It spends nothing, and answers at once wherever it comes.</summary>
public sealed class LeadsOn : Component;
