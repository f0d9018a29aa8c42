namespace Velvet.GridCore;

/// <summary>What a swap of two pieces sets off; the numbers order what is worth more.</summary>
public enum SwapType
{
    None = 0,
    Square_Normal = 1,
    Striped_Normal = 2,
    Cross_Normal = 3,
    Normal = 5,
    Fish_Fish = 6,
    Striped_Fish = 10,
    Striped_Striped = 12,
    Square_Fish = 18,
    Square_Square = 20,
    Square_Striped = 24,
    Cross_Square = 26,
    Cross_Striped = 27,
    Cross_Cross = 28,
    Color = 33,
    Color_Fish = 34,
    Color_Square = 35,
    Color_Striped = 36,
    Color_Cross = 41,
    Color_Color = 48,
    Dye = 65,
    Dye_Fish = 66,
    Dye_Striped = 68,
    Dye_Square = 72,
    Dye_Color = 80,
    Dye_Dye = 96,
}
