namespace Velvet.Activities;

/// <summary>What a turn of the wheel costs.</summary>
public enum SpinPayment { Free, Gems, Advert }
