namespace Velvet.Adverts;

/// <summary>The numbers stand in the table of adverts.</summary>
public enum AdFormat { OPENAD = 0, BANNER = 1, INTERSTITIAL = 2, REWARDED = 3, NATIVEAD = 4, REWARDED_INTERSTITIAL = 5, MREC = 6, AUDIO_ICON = 7 }
