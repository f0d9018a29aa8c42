namespace Velvet.Home;

/// <summary>What an event at home has waiting for the player, the most pressing first.</summary>
public enum HomeCall { EndsToday, Present, FreeTurn, Letter }
