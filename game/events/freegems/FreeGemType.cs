namespace Velvet.Activities;

/// <summary>What a pack of the daily programme costs.</summary>
public enum FreeGemType { Free, Ad, IAP }
