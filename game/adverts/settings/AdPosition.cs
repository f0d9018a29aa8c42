namespace Velvet.Adverts;

/// <summary>Where an advert lies that is laid over the game.</summary>
public enum AdPosition { Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center }
