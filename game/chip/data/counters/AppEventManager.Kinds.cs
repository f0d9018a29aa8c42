/*
 * Names the categories that events of the game are sorted into: sign-ins, sessions, coins, items,
 * lives, adverts, permissions and purchases. The enums hold no logic. AppEventTempBox has fields
 * of several of these types, and the static box in AppEventManager carries the current choice for
 * each. Members have no explicit numbers, so a member's value is its place in the list, and
 * inserting or moving one renumbers those after it. The first member is 0, which is also what a
 * field without an initialiser starts with.
 */
namespace Velvet.ChipCore;

/// <summary>What the counters tell apart.</summary>
public sealed partial class AppEventManager
{
    /// <summary>Where the player signed in from.</summary>
    public enum FacebookLoginFromWhere
    {
        Auto_Popup__x__Cleared_Level_,
        Auto_Popup__x__No_More_Lives,
        Title_Screen,
        Message_Center,
        Heart_Request_Popup,
        Bonus_Level_Popup,
        Leader_Board__x__Game_Start_Popup,
        Leader_Board__x__Game_Result_Popup,
        Leader_Board__x__Lobby_Popup,
        Option_Popup,
        Get_Help_Request_Popup,
        /// <summary>
        /// The box starts fbLoginWhere here, at 11, because the default 0 would name
        /// Auto_Popup__x__Cleared_Level_ as the place.
        /// </summary>
        ETC,
    }

    /// <summary>How a session began.</summary>
    public enum SessionStartedAs
    {
        Resumed,
        /// <summary>
        /// The starting value of remotePushAs, set explicitly since the default 0 would read as
        /// Resumed.
        /// </summary>
        Relaunched,
        First_Launch,
    }

    /// <summary>What coins were spent on.</summary>
    public enum CoinCategory
    {
        /// <summary>
        /// Being 0, it is what coinCategory holds in a new box until a category is set.
        /// </summary>
        Null,
        InGameItem,
        Life,
        Move,
        DailySpin,
        PlayBonusGame,
        EventPopup,
        AutomaticPopup,
        PreBooster,
        DailyBonusLevel,
        RandomBox,
    }

    /// <summary>The offer that coins were bought in.</summary>
    public enum CoinPurchasedProductType
    {
        /// <summary>
        /// As the member with value 0, it is what coinProductType holds in a new box, since that
        /// field has no initialiser.
        /// </summary>
        Regular_Coin_Pack,
        Starter_Pack_1,
        Cohort_Sale_Pack,
        Cohort_Bonus_Item_Pack,
        Unlimited_Life_Pack,
        Buyback_Pack,
        Ingame_Item_Pack,
        Push__x__1_More_Expensive_Proposal,
        Push__x__1_More_Ingame_Item_Pack,
        Push__x__1_Regular_Coin_Pack,
        Double_Coin_Pack,
        Step_Double_Coin_Pack,
        Super_Sale_Coin_Pack,
        BoosterPackBomb,
        BoosterPackHammer,
        BoosterPackHBomb,
        BoosterPackVBomb,
        BoosterPackBomb2,
        PeriodEventChristmasPack,
        Etc,
    }

    /// <summary>Where an item came from.</summary>
    public enum ItemEarnedBy
    {
        Initial_Coin_for_New_Player,
        Timed_Replenish__x__While_Gone,
        Timed_Replenish__x__While_Playing,
        Free_Replenish__x__First_Time_No_More_Lives,
        Free_Lives_for_New_Player,
        Free_Replenish,
        Initial_Water_for_New_Player,
        Initial_Items_When_Unlocked,
        Initial_Star_Candy_for_New_Player,
        Level_Clear_Reward,
        Viral_Alien,
        Daily_Bonus_Level_Reward,
        Purchased_with_Real_Money,
        Purchased_with_Coins,
        Bonus_Level_Reward,
        Daily_Bonus,
        Daily_Bonus_Double_Watch_AD,
        Event_Reward,
        CS_Reward,
        Fanpange_Reward,
        Welcome_Back_Bonus,
        Become_a_Hero_Reward,
        Facebook_Login_Reward,
        Daily_Spin_Bonus,
        AD_Watching_Reward,
        Package_Product,
        Fast_Level_Achievement_Reward,
        Friends_Help,
        Hard_Level_Reward,
        Metagame__x__Tree_Reward,
        Rating_Reward,
        OneCoin,
        Step_Spin_Bonus,
        Reward_Life_Message,
        Guest_Bonus,
        Random_Box,
        League,
        Second_Level_Clear_Reward,
        Quest_Reward,
        Quest_All_Clear_Reward,
        Step_Spin_Tutorial,
        Other_Reward,
    }

    /// <summary>How the popup of a won level was left.</summary>
    public enum StageClearPopupClosedAction
    {
        /// <summary>
        /// Being 0, it stands in a new box until an action is recorded; InitGamePlay does not put
        /// it back.
        /// </summary>
        None,
        Next,
        Invite,
        Close,
    }

    /// <summary>Where lives were asked for.</summary>
    public enum LifeAccessedBy
    {
        Life_Icon_from_Lobby,
        No_more_life_Automatic_Popup,
        Message_Center,
        Friends_Ranking_UI,
        /// <summary>
        /// Both askLifeAccessedBy and sendLifeAccessedBy start here, at 4, so that an unset field
        /// does not point to the lobby icon, which is 0.
        /// </summary>
        Etc,
    }

    /// <summary>Where an advert was opened from.</summary>
    public enum AdAccessedBy
    {
        /// <summary>
        /// Some names recur in LifeAccessedBy under other numbers: No_more_life_Automatic_Popup is
        /// 2 here but 1 there. Convert between the two by name, not by casting.
        /// </summary>
        Life_Icon_from_Lobby,
        No_more_life_Popup,
        No_more_life_Automatic_Popup,
        BounsLevelBall_from_Lobby,
        BounsLevelBall_Automatic_Popup,
        Levelball_from_Lobby,
        GameStart_Automatic_Popup,
        Coin_Store_Popup,
        Coin_Store_Automatic_Popup,
        Coin_ADReward_Popup,
        AD_Booster_Icon_from_Ingame,
        AD_Package_Popup,
        AlienMessage,
        OneCoin_RewardAD_Retry_popup,
        AD_Help_Popup,
        Level_Result_Popup,
        LevelReward_Popup,
        Guest_GameStartPopup_RankingUI,
        LifeMessage,
        StepSpinPopup,
        StepSpinTutorialPopup,
        Level_Clear_Click_Next_Button,
        /// <summary>
        /// adAccessedBy starts here, at 22, and not at the lobby icon, which is 0.
        /// </summary>
        Etc,
    }

    /// <summary>How far the player went with an advert.</summary>
    public enum AdCompletedStepReached
    {
        /// <summary>
        /// The steps rise from 0 here to 3 for Completed, so a larger number means the player got
        /// further; keep that order when adding a step.
        /// </summary>
        None,
        Popup_Opened,
        Clicked_ADWatching_Button,
        Completed,
    }

    /// <summary>What the player answered when asked for a permission.</summary>
    public enum GetPermissionActionType
    {
        Impression,
        Response_Confirm,
        Response_Later,
    }

    /// <summary>Where a permission was asked for.</summary>
    public enum GetPermissionAccessedBy
    {
        AcceptDialog,
        AutomaticPopup,
        InvitePopup,
        LeaderBoard_GameStart,
        LeaderBoard_GameEnd,
        LeaderBoard_LobbyIcon,
        GetHelp,
        AskForLives,
        MessageCenter,
        /// <summary>
        /// permissionAccessedBy starts here, at 9, since 0 would name AcceptDialog.
        /// </summary>
        ETC,
    }

    /// <summary>The popup that something was bought in.</summary>
    public enum PurchaseTypeOfPopup
    {
        /// <summary>
        /// Not interchangeable with CoinPurchasedProductType, although many names are shared:
        /// Buyback_Pack is 4 here and 5 there, BoosterPackBomb 11 here and 13 there. A cast from
        /// one to the other would pick the wrong member.
        /// </summary>
        Regual_Coin_Store,
        Starter_Pack_Popup,
        Cohort_Sale_Popup__x__2nd_Purchase,
        Unlimited_Life_Pack,
        Buyback_Pack,
        Ingame_Item_Pack,
        Push__x__1_More_Expensive_Proposal,
        Push__x__1_More_Ingame_Item_Pack,
        Push__x__1_Regular_Coin_Store,
        Double_Coin_Store,
        Step_Double_Coin_Store,
        BoosterPackBomb,
        BoosterPackHammer,
        BoosterPackHBomb,
        BoosterPackVBomb,
        BoosterPackBomb2,
        PeriodEventChristmasPack,
        Others,
    }

    /// <summary>How far the player went with a purchase.</summary>
    public enum PurchaseReachedStep
    {
        /// <summary>
        /// Unlike the advert steps, these have no member for "nothing yet": the value 0 already
        /// says that the popup was opened.
        /// </summary>
        PopupOpened,
        ClickedPurchaseButton,
        Purchased,
    }

    /// <summary>Where the game between the levels was opened from.</summary>
    public enum MetaGameAccessedBy
    {
        /// <summary>
        /// Being 0, it is what metaGameAccessedBy holds in a new box.
        /// </summary>
        Lobby_Icon,
        Automatic_Event,
    }
}
