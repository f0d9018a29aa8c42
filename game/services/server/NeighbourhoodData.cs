namespace Velvet.Services;

/// <summary>What the server of the neighbourhood remembers.</summary>
public sealed class NeighbourhoodData
{
    public List<Note> notes = [];
    public List<Friend> friends = [];

    /// <summary>The number of the latest note.</summary>
    public int written;

    /// <summary>The neighbour who asks next to be a friend.</summary>
    public int nextNeighbour;

    /// <summary>Days since the year 1; 0 for never.</summary>
    public int lastRequestDay;

    /// <summary>The last days on which friends have sent lives.</summary>
    public int[] lifeDays = [];

    /// <summary>By the number of their tree: how many have been there, and the last days of which they are counted.</summary>
    public int[] visits = new int[3];
    public int[][] treeDays = [[], [], []];

    /// <summary>The gift for the first social login was given.</summary>
    public bool hasFirstGift;

    /// <summary>What the player has said of the game, the latest last.</summary>
    public List<string> opinions = [];

    /// <summary>The player's record, as it was last sent, and how often.</summary>
    public string record = "";
    public int syncNum;

    /// <summary>A note that waits in the player's letter box.</summary>
    public sealed class Note
    {
        public string id = "";
        public MailData.EMailType type;
        public string from = "";
        public int time;
    }

    public sealed class Friend
    {
        public string id = "";

        /// <summary>Since when; they come farther with the time.</summary>
        public int day;

        /// <summary>On which day the player sent them a life, and asked them for one.</summary>
        public int sentDay, askedDay;
    }
}
