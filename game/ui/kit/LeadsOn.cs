namespace Velvet.Ui;

/// <summary>Stands on a button that somebody wants who taps on, though its words do not say so.</summary>
public sealed class LeadsOn : Component;
