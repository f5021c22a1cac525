#pragma once
// How the people of a bridal party stand together, by who they are.
#include <string_view>

#include "engine/core/describe.h"

DEFINE_ENUM(BridalPartyLayoutType, BrideWithGroom, BrideWithBridesmaid, BrideWithTwoBridesmaids,
            BrideWithMotherOfBride, BridesmaidWithBride, BridesmaidWithGroomsmen, BridesmaidWithBridesmaid,
            MotherOfBrideWithBride, MotherOfBrideWithTwoBrides, PlusSizeBrideWithGroom,
            PlusSizeBrideWithBridesmaid, PlusSizeBrideWithTwoBridesmaids, PlusSizeBrideWithMotherOfBride,
            BridesmaidwithTwoBridesmaid, PlusSizeBridesmaidwithBridesmaid, BrideWithBride, GroomWithGroom,
            BridesmaidWithMotherOfBride, BridesmaidWithGroom, BrideWithGroomsmen, Custom)

// By the codes of the models. Custom for a party without an arrangement of its own.
BridalPartyLayoutType GetBridalPartyLayoutType(std::string_view mainModel, std::string_view companionModel);
BridalPartyLayoutType GetBridalPartyLayoutType(std::string_view mainModel, std::string_view firstCompanion,
                                               std::string_view secondCompanion);
